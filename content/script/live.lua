-- Turns the events of a game into the live broadcast. The client calls init, then proceed whenever the last line has been read.
-- A game is a list of half innings, each closed by "/"; its events are closed by ";", their fields separated by ",".

local game
-- The least time for each moment; long lines stay until they are read.
local secondsFor = { inning = 1.8, batter = 1.2, pitch = .6, result = 1.2, run = 1.8, homerun = 3.8, change = 2, steal = 1.7, finish = 2 }
-- How long the ball is under way until everybody sees what becomes of it: nothing tells it before.
local flights = { HIT = .6, ["2B"] = .8, ["3B"] = .9, HR = 1.2, FLY = 1.1, GO = .8, DP = .8, SH = .8, SF = 1.1, ERR = .7, SO = .4, BB = .4, HBP = .4 }
local swing = .3        -- until the bat meets the pitch: nobody runs before
-- Runners wait until it comes down, and nobody leaves before he is told to be out.
local waits = { HR = true, FLY = true, SF = true, DP = true, SO = true, BB = true, HBP = true }
local function isWaiting(event) return waits[event.result] or event.isForce end
local hits = { HIT = true, ["2B"] = true, ["3B"] = true, HR = true }
-- Who fields the ball, where it can go more than one way.
local places = {
    HIT = { "LF", "CF", "RF" }, ["2B"] = { "LF", "CF" }, ["3B"] = { "RF" }, HR = { "LF", "CF", "RF" },
    FLY = { "LF", "CF", "RF" }, GO = { "SS", "2B", "3B" }, SF = { "RF", "LF" }, ERR = { "3B", "2B" },
}
local basemen = { B1 = "1B", B2 = "2B", B3 = "3B" }
local stillCuts = { HR = "homerun", ["3B"] = "triple", ["2B"] = "double", SO = "strikeout", DP = "doubleplay", ERR = "error" }

-- Parts between marks; what stands after the last mark counts too.
local function split(text, mark)
    local parts, from = {}, 1
    while true do
        local at = text:find(mark, from, true)
        parts[#parts + 1] = text:sub(from, (at or 0) - 1)
        if not at then return parts end
        from = at + 1
    end
end

local function parse(text)
    local halves = split(text, "/")
    halves[#halves] = nil
    for i, half in ipairs(halves) do
        local events = split(half, ";")
        events[#events] = nil
        for k, event in ipairs(events) do
            local fields = split(event, ",")
            local kind = fields[1]
            local moves = kind == "B" and fields[5] or kind == "S" and fields[3] or ""
            event = { kind = kind, who = fields[2], pitches = fields[3], result = fields[4], moves = {}, runs = 0, outs = 0 }
            local batterRuns = false
            for from, to in moves:gmatch("(%d)(%S)") do
                event.moves[#event.moves + 1] = { tonumber(from), tonumber(to) }
                if from == "0" then batterRuns = true end
                if to == "4" then event.runs = event.runs + 1 end
                if to == "-" then event.outs = event.outs + 1 end
            end
            if kind == "B" then
                if not batterRuns then event.outs = event.outs + 1 end
                event.isForce = event.result == "GO" and batterRuns
                event.skills = fields[6] ~= "" and { fields[6] } or {}
                event.answers = fields[7] ~= "" and { fields[7] } or {}
                event.errorAt = basemen[fields[8]] or fields[8]
            elseif kind == "H" then
                event.instead = fields[3]
            end
            events[k] = event
        end
        halves[i] = events
    end
    return halves
end

-- ---- who is who

local function batting() return game.isUp and game.away or game.home end
local function fielding() return game.isUp and game.home or game.away end

-- In full when he is first spoken of, then by his short name, unless his opponent has the same.
local function nameOf(side, id, rival)
    local player = side.players[id]
    if not player then return "" end
    if player.known then return rival and rival.shortName == player.shortName and player.fullName or player.shortName end
    player.known = true
    return player.name
end

-- "Saltwick Lanterns" are soon only the Lanterns, but "Sharp Pencil" is a name of its own.
local function clubOf(side)
    local nickname, rival = side.nickname, side == game.home and game.away or game.home
    if not side.known or side.teamName:sub(-#nickname - 1) ~= " " .. nickname or rival.teamName:sub(-#nickname) == nickname then
        side.known = true
        return side.teamName
    end
    return nickname
end

-- What lines may speak of.
local function values(event)
    local bat, field = batting(), fielding()
    return {
        batter = function() return event and nameOf(bat, event.who, field.players[field.pitcher]) or "" end,
        pitcher = function() return nameOf(field, field.pitcher, event and bat.players[event.who]) end, team = function() return clubOf(bat) end, other = function() return clubOf(field) end,
        inning = game.inning, runs = event and event.runs or 0, score = bat.runs, against = field.runs,
        balls = game.balls, strikes = game.strikes, outs = game.outs, strikeouts = field.strikeouts[field.pitcher], hits = event and event.hits, pitches = event and #(event.pitches or ""),
    }
end

-- Every step ends with exactly one of these: the client goes on when the line has been read.
local function tell(kinds, seconds, side, event, blink, more, isMoreImportant, unwanted)
    game.told = true
    local text, letters = ment(kinds, values(event), more, isMoreImportant, event and event.runs > 0 and "{score}", unwanted)
    live_call("showMent", text, math.min(math.max(seconds, .3 + letters * .03), 4), side and side.fgColor or "(255,255,255)", side and side.bgColor or "(41,41,41)", blink or false)
end

local function watch(seconds)
    game.told = true
    live_call("showMent", "", seconds, "(255,255,255)", "(41,41,41)", false)
end

-- Runs count once the runner is home. After a pitch with its letter.
local function board(pitch)
    local home, away = game.home.runs, game.away.runs
    if game.isUp then away = away - game.coming else home = home - game.coming end
    live_call("showScoreboard", game.inning, game.isUp, home, away, game.balls, game.strikes, game.outs, pitch)
end

local function score()
    game.coming = game.coming - 1
    live_call("addScore", game.inning, game.isUp, game.coming == 0)
end

-- Where the ball goes.
local function placeOf(event)
    if event.isForce then return event.moves[1][1] == 3 and "home" or "2nd" end
    if event.errorAt then return event.errorAt end
    local possible = places[event.result]
    return possible and possible[chanceOf(#possible)]
end

local function step(action) game.steps[#game.steps + 1] = action end

-- ---- events

local function count(event)
    local bat = batting()
    if hits[event.result] then live_call("updateScoreboard", game.inning, game.isUp, "H", 1) end
    if event.result == "BB" then live_call("updateScoreboard", game.inning, game.isUp, "B", 1) end
    if event.result == "ERR" then live_call("updateScoreboard", game.inning, not game.isUp, "E", 1) end
    bat.runs = bat.runs + event.runs
    game.runsOfHalf, game.coming = game.runsOfHalf + event.runs, game.coming + event.runs
    game.outs = game.outs + event.outs
    event.counted = true
end

local function run(event)
    for _, move in ipairs(event.moves) do
        if move[2] then
            live_call("moveRunner", move[1], move[2])
            game.bases[move[2]] = move[2] < 4 or nil
        else
            live_call("removeRunner", move[1])
        end
        if move[1] > 0 and game.bases[move[1]] then game.bases[move[1]] = nil end
    end
    -- the batter's own base may have been freed by the runner before him
    for _, move in ipairs(event.moves) do
        if move[2] and move[2] < 4 then game.bases[move[2]] = true end
    end
end

-- What came of a plate appearance: what fits best comes first.
local function resultKinds(event)
    local result, pitches = event.result, event.pitches
    if event.isForce then return { event.runs > 0 and "FORCE_RUN" or "FORCE" } end
    if event.runs > 1 and result == "HIT" then return { "HIT_RUNS", result } end
    if event.runs > 0 and result ~= "HR" then return { result .. "_RUN", result } end
    if result == "HR" then return { event.runs == 4 and "HR_SLAM" or event.runs == 1 and "HR_SOLO" or "HR_MORE", result } end
    if result == "SO" then
        local strikeouts = fielding().strikeouts[fielding().pitcher]
        local kinds = { pitches:sub(-1) == "C" and "SO_LOOKING" or "SO_SWINGING", result }
        if strikeouts >= 4 and strikeouts % 2 == 0 then table.insert(kinds, 1, "SO_MORE") end
        return kinds
    end
    if result == "BB" then return { #pitches >= 7 and "BB_LONG" or not pitches:find("[SF]") and "BB_QUIET" or result, result } end
    return { result .. "_" .. (event.place or ""), result }
end

-- What it means for the game, or for the inning.
local function meaning(event)
    local before, now, behind = batting().runs - event.runs, batting().runs, fielding().runs
    if event.runs > 0 then
        local by = event.result == "ERR" and "_ERR" or ""       -- nobody's merit
        if not game.isUp and game.inning >= 9 and now > behind then return "WALKOFF" .. by, true end
        if before <= behind and now > behind then return "LEAD" .. by, true end
        if before < behind and now == behind then return "TIE" .. by, true end
    end
    if game.outs < 3 then return end
    if game.runsOfHalf > 0 then return game.half < #game.halves and "THIRD_OUT" or nil end      -- nobody bats after the last one
    if game.bases[2] or game.bases[3] then return "LEFT_ON" end
    local events, isPerfect = game.halves[game.half], true
    for _, one in ipairs(events) do isPerfect = isPerfect and one.kind == "B" and one.outs == 1 end
    return isPerfect and #events == 3 and "THREE_DOWN" or "GOOD_INNING"
end

-- Every pitch is called; only some deserve more words.
local function pitch(letter)
    local hadTwo = game.strikes == 2
    if letter == "B" then game.balls = game.balls + 1
    elseif letter ~= "F" or not hadTwo then game.strikes = game.strikes + 1 end
    board(letter)
    local kind = "CALL_" .. letter
    if game.balls == 3 and game.strikes == 2 and letter ~= "F" then kind = "FULL_COUNT"
    elseif letter == "F" and hadTwo then kind = perhaps(3) and "PITCH_ALIVE" or kind
    elseif perhaps(game.strikes == 2 and 2 or 5) then kind = "PITCH_" .. letter end
    tell({ kind, "CALL_" .. letter }, secondsFor.pitch, nil, game.current)
end

-- Who comes to bat: the bases first, then what he has done tonight.
local function batterKinds(event)
    local bat, field = batting(), fielding()
    local records, kinds = bat.records[event.who], {}
    local count, found = 0, {}
    for _, code in ipairs(records) do
        if hits[code] then count = count + 1 end
        found[code] = true
    end
    event.hits = count
    if game.bases[1] and game.bases[2] and game.bases[3] then kinds[1] = "BATTER_LOADED"
    elseif game.bases[2] or game.bases[3] then kinds[1] = "BATTER_SCORING"
    elseif game.inning >= 9 and bat.runs < field.runs then kinds[1] = "BATTER_LATE" end
    if #records == 0 then
        kinds[#kinds + 1] = "BATTER_FIRST"
        return kinds
    end
    if perhaps(2) then
        if found.HR then kinds[#kinds + 1] = "BATTER_HOMERED"
        elseif count >= 2 then kinds[#kinds + 1] = "BATTER_HOT"
        elseif count == 0 and #records >= 2 and not found.BB then kinds[#kinds + 1] = "BATTER_COLD"
        elseif bat.faced[event.who] == field.pitcher then kinds[#kinds + 1] = "BATTER_AGAIN" end
    end
    kinds[#kinds + 1] = "BATTER"
    return kinds
end

local function steal(event)
    step(function()
        count(event)
        run(event)
        live_call("setOutCnt", game.outs)
        board()
        if event.outs == 0 then live_call("showStillCut", "steal") end
        tell({ event.outs > 0 and "CAUGHT" or "STEAL" }, secondsFor.steal, event.outs > 0 and fielding() or batting(), event)
    end)
end

-- Runners go while the next man is at the plate.
local function tellSteals()
    for _, event in ipairs(game.steals) do steal(event) end
    game.steals = {}
end

-- A pinch hitter does so when he is announced.
local function comeUp(event)
    if game.atBat == event.who then return end
    local records = batting().records
    game.atBat, records[event.who] = event.who, records[event.who] or {}
    live_call("showBatter", game.isUp, tonumber(event.who), records[event.who])
end

local function plateAppearance(event)
    step(function()
        local bat = batting()
        game.balls, game.strikes, game.current = 0, 0, event
        comeUp(event)
        if #event.skills > 0 then live_call("showBatterSkills", event.skills) live_call("showBatterEffect") end
        if #event.answers > 0 then live_call("showPitcherSkills", event.answers) end
        tell(batterKinds(event), secondsFor.batter, nil, event)
        bat.faced[event.who] = fielding().pitcher
    end)
    tellSteals()
    -- the last pitch is told with its result, when the ball has come down
    for letter in event.pitches:sub(1, -2):gmatch(".") do step(function() pitch(letter) end) end
    step(function()
        local bat, field = batting(), fielding()
        count(event)
        if event.result == "SO" then field.strikeouts[field.pitcher] = (field.strikeouts[field.pitcher] or 0) + 1 end
        event.place = event.result == "SO" and event.pitches:sub(-1) or placeOf(event)
        table.insert(bat.records[event.who], event.result)
        live_call("addHistory", game.isUp, tonumber(event.who), event.result, event.place)
        watch(isWaiting(event) and flights[event.result] or swing)
    end)
    step(function()
        if isWaiting(event) then return end
        run(event)
        watch(flights[event.result] - swing)
    end)
    step(function()
        local bat, field = batting(), fielding()
        if stillCuts[event.result] then live_call("showStillCut", stillCuts[event.result]) end
        if isWaiting(event) then run(event) end
        live_call("setOutCnt", game.outs)
        game.balls, game.strikes = 0, 0
        board()
        local good = event.outs == 0
        local least = event.result == "HR" and secondsFor.homerun or (event.runs > 0 or event.result == "3B") and secondsFor.run or secondsFor.result
        local kind, isImportant = meaning(event)
        if event.result == "HR" and isImportant then
            -- a home run has its own line, and what it means another
            local meant = kind
            table.insert(game.steps, 1, function() tell({ meant }, secondsFor.run, bat, event, true) end)
            kind = nil
        end
        tell(resultKinds(event), least, good and bat or field, event, event.runs > 0, kind, isImportant)
    end)
end

local function newPitcher(event)
    step(function()
        fielding().pitcher = event.who
        local closes = event.who == fielding().closer and fielding().runs > batting().runs
        live_call("changePitcher", game.isUp, tonumber(event.who))
        event.counted = true
        tell({ closes and "CLOSER" or "NEW_PITCHER" }, secondsFor.change, fielding())
    end)
end

local function newBatter(event)
    step(function()
        batting().records[event.instead] = nil
        comeUp(event)
        tell({ "PINCH" }, secondsFor.change, batting(), event)
    end)
end

-- The last of a half inning has no next batter.
local function newSteal(event)
    table.insert(game.steals, event)
    if game.event == #game.halves[game.half] then tellSteals() end
end

local tellers = { B = plateAppearance, S = newSteal, P = newPitcher, H = newBatter }

-- ---- the course of a game

-- A new half inning clears the results beside the line-ups: the latest come back.
local function showResults(side, isUp)
    for id, records in pairs(side.records) do
        for i = math.max(#records - 3, 1), #records do live_call("addHistory", isUp, tonumber(id), records[i]) end
    end
end

local function beginHalf()
    game.half, game.event = game.half + 1, 0
    game.inning, game.isUp = math.floor((game.half + 1) / 2), game.half % 2 == 1
    game.outs, game.balls, game.strikes, game.runsOfHalf, game.bases, game.atBat = 0, 0, 0, 0, {}, nil
end

local function finish()
    game.over = true
    live_call("setGameover", game.inning, game.isUp)
end

-- The steps of what comes next; false at the end of the game.
local function plan()
    while game.coming > 0 do score() end        -- nobody runs any more
    if game.half > 0 and game.event < #game.halves[game.half] then
        game.event = game.event + 1
        local event = game.halves[game.half][game.event]
        tellers[event.kind](event)
        return true
    end
    if game.half == #game.halves then return false end
    beginHalf()
    step(function()
        live_call("showInning", game.inning, game.isUp, "inning")
        showResults(game.away, true)
        showResults(game.home, false)
        local kinds = {}
        if game.half == 1 then kinds[1] = "FIRST_INNING"
        elseif game.inning > 9 then kinds[1] = "EXTRA_INNING"
        elseif game.inning == 9 and batting().runs < fielding().runs and fielding().runs <= batting().runs + 5 then kinds[1] = "LAST_INNING" end       -- who leads has no last chance
        kinds[#kinds + 1] = game.isUp and "TOP" or "BOTTOM"
        -- who has just come in should know how it stands
        local isScoreTold = game.home.runs + game.away.runs > 0 and (game.inning > 6 or game.isUp and game.inning % 2 == 1)
        -- who is taken out before his first pitch isn't spoken of
        local isReplaced = game.halves[game.half][1].kind == "P"
        tell(kinds, secondsFor.inning, batting(), nil, nil, isScoreTold and "SCORE" or nil, true, isReplaced and "{pitcher}")
    end)
    return true
end

local function goOn()
    game.told = false
    while not game.told do
        if #game.steps > 0 then table.remove(game.steps, 1)()
        elseif not plan() then
            if game.said then finish() return end
            game.said = true
            local home, away = game.home.runs, game.away.runs
            local own, other = game.isHome and home or away, game.isHome and away or home
            tell({ own > other and "GAME_WON" or own < other and "GAME_LOST" or "GAME_DRAWN" }, secondsFor.finish)
        end
    end
end

function init(homeTeam, awayTeam, homePlayers, awayPlayers, homePositions, awayPositions, homePitcher, awayPitcher, homeCloser, awayCloser, isHome, replayData, seed, texts)
    local function side(team, players, positions, pitcher, closer)
        return { teamName = team.teamName, nickname = team.nickname or "", fgColor = team.fgColor, bgColor = team.bgColor, players = players, positions = positions, pitcher = pitcher, closer = closer, runs = 0, records = {}, faced = {}, strikeouts = {} }
    end
    game = {
        home = side(homeTeam, homePlayers, homePositions, homePitcher, homeCloser), away = side(awayTeam, awayPlayers, awayPositions, awayPitcher, awayCloser),
        isHome = isHome, halves = parse(replayData), half = 0, event = 0, steps = {}, bases = {}, inning = 1, isUp = true, outs = 0, balls = 0, strikes = 0, runsOfHalf = 0, coming = 0, steals = {},
    }
    beginCommentary(texts, seed)
end

function proceed()
    if not game or game.over then return end
    if game.paused then game.held = true else goOn() end
end

-- A line that ran out during a pause is followed when it ends.
function setPause(paused)
    if not game or game.over then return end
    game.paused = paused
    if paused or not game.held then return end
    game.held = false
    goOn()
end

-- Who has come home leaves the field.
function setRunnerFinished(base, id)
    if not game or game.over or tonumber(base) ~= 4 then return end
    live_call("removeRunner", 4)
    if game.coming > 0 then score() end
end

-- Brings the board to its end without telling more.
function stop()
    if not game or game.over then return end
    if game.half == 0 then beginHalf() end
    while true do
        for _, event in ipairs(game.halves[game.half]) do
            if not event.counted and (event.kind == "B" or event.kind == "S") then count(event) end
        end
        live_call("setScore", game.inning, game.isUp, game.runsOfHalf)
        if game.half == #game.halves then break end
        beginHalf()
    end
    finish()
end

-- For developers: makes the client do one thing.
function process(code, ...)
    live_call(code, ...)
end
