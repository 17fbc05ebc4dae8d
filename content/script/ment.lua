-- The commentary: chooses a line for what happens. A line's id is its kind, a dot and a number: HR_SOLO.3.

local lines, chance, lastLine

-- Chance of our own, so that a game is told in the same words again.
local function draw(count)
    chance = (chance * 16807) % 2147483647
    return chance % count + 1
end

function beginCommentary(texts, seed)
    lines, chance, lastLine = {}, seed % 2147483646 + 1, nil
    local ids = {}
    for id in pairs(texts) do ids[#ids + 1] = id end
    table.sort(ids)
    for _, id in ipairs(ids) do
        local kind = id:match("^(.-)%.") or id
        lines[kind] = lines[kind] or { all = {}, left = {} }
        table.insert(lines[kind].all, texts[id])
    end
    draw(2)
end

-- Each line of a kind is heard before any comes again.
local function take(kind)
    if #kind.left == 0 then
        for i, line in ipairs(kind.all) do kind.left[i] = line end
    end
    local at = draw(#kind.left)
    if kind.left[at] == lastLine and #kind.left > 1 then at = at % #kind.left + 1 end
    return table.remove(kind.left, at)
end

-- The first kinds fit best; now and then a more general one is heard.
-- A value may be a function, which is called only when the line needs it.
function ment(kinds, values)
    local known = {}
    for _, kind in ipairs(kinds) do
        if lines[kind] then known[#known + 1] = lines[kind] end
    end
    if #known == 0 then return kinds[#kinds] end
    local chosen = known[1]
    if #known > 1 and draw(4) == 1 then chosen = known[draw(#known)] end
    lastLine = take(chosen)
    return (lastLine:gsub("{(%a+)}", function(name)
        local value = values[name]
        if type(value) == "function" then value = value() end
        return value ~= nil and tostring(value) or nil
    end))
end
