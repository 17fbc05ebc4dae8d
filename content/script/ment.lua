-- The commentary: chooses a line for what happens. A line's id is its kind, a dot and a number: HR_SOLO.3.

local lines, chance, lastLine, isScoreKnown      -- the last: from the line before
local longest = 80      -- letters of two sentences that still stand on one line; those of East Asia count twice

-- Chance of our own, so that a game is told in the same words again.
function chanceOf(count)
    chance = (chance * 16807) % 2147483647
    return chance % count + 1
end

function perhaps(oneIn) return chanceOf(oneIn) == 1 end

function beginCommentary(texts, seed)
    lines, chance, lastLine, isScoreKnown = {}, seed % 2147483646 + 1, nil, false
    local ids = {}
    for id in pairs(texts) do ids[#ids + 1] = id end
    table.sort(ids)
    for _, id in ipairs(ids) do
        local kind = id:match("^(.-)%.") or id
        lines[kind] = lines[kind] or { all = {}, left = {}, told = {} }
        table.insert(lines[kind].all, texts[id])
    end
    chanceOf(2)
end

-- Each line of a kind is heard before any comes again, and the latest not soon; those that tell what is wanted come first, or those that don't once it was told.
local function take(kind, wanted, isTold)
    if #kind.left == 0 then
        local isLate = {}
        for i = math.max(#kind.told - math.floor(#kind.all / 2), 0) + 1, #kind.told do isLate[kind.told[i]] = true end
        for no = 1, #kind.all do
            if not isLate[no] then kind.left[#kind.left + 1] = no end
        end
    end
    local fit = {}
    for i, no in ipairs(kind.left) do
        if wanted and (kind.all[no]:find(wanted, 1, true) ~= nil) ~= (isTold or false) then fit[#fit + 1] = i end
    end
    local no = table.remove(kind.left, #fit > 0 and fit[chanceOf(#fit)] or chanceOf(#kind.left))
    kind.told[#kind.told + 1] = no
    return kind.all[no]
end

-- The first kind fits best. Once all its lines were heard, those behind it have their turn.
local function choose(kinds, wanted, isUnwanted)
    local known
    for _, name in ipairs(kinds) do
        local kind = lines[name]
        if kind then
            known = known or kind
            if not kind.begun or #kind.left > 0 then
                kind.begun = true
                return take(kind, wanted, isUnwanted)
            end
        end
    end
    return known and take(known, wanted, isUnwanted)
end

-- A value may be a function, which is called only when the line needs it.
local function fill(line, values)
    line = line:gsub("{(%a+)}", function(name)
        local value = values[name]
        if type(value) == "function" then value = value() end
        return value ~= nil and tostring(value) or nil
    end)
    -- A name begins with its card's year: '17. After a Chinese character or a kana, which no space follows, the mark needs one.
    return (line:gsub("([\228-\233]..)'(%d)", "%1 '%2"):gsub("(\227[\129-\131].)'(%d)", "%1 '%2"))
end

-- Letters to read: one of another script has two or three bytes and says more.
local function lettersOf(text)
    local _, high = text:gsub("[\128-\255]", "")
    return #text - high * .45
end

local function widthOf(text)
    local _, high = text:gsub("[\128-\255]", "")
    return #text - high / 3
end

-- The line for the first of these kinds. What there is to say more follows, or stands alone if it is more important and there is no room for both.
function ment(kinds, values, more, isMoreImportant, wanted, unwanted)
    local text, isTold
    -- few lines tell it, as they would open every game, and none after one that did
    local sought = wanted and not isScoreKnown and perhaps(3) and wanted
    for _ = 1, 3 do
        text = choose(kinds, sought or unwanted or isScoreKnown and wanted, not sought)
        isTold = text and text:find("{score}", 1, true) ~= nil
        text = text and fill(text, values) or kinds[#kinds]
        if text ~= lastLine then break end
    end
    local addition = more and lines[more] and not (isTold and more == "SCORE") and fill(take(lines[more], wanted, isTold), values)
    if addition then
        local gap = text:byte(-1) < 128 and " " or ""           -- full stops of Japanese and Chinese bring their own
        if widthOf(text) + widthOf(addition) < longest then text = text .. gap .. addition
        elseif isMoreImportant then text = addition end
    end
    lastLine, isScoreKnown = text, isTold
    return text, lettersOf(text)
end
