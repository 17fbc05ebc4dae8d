-- What the club's equipment adds to the ratings of every player.
local points = { C = 2, B = 3, A = 5, S = 7, SS = 9 }
local ratings = {
    UNIFORM = { "battingEye", "mt" },
    CAP = { "contact", "control" },
    SPIKE = { "speed", "stamina" },
    BAT = { "power", "oslg" },
    GLOVE = { "df", "movement" },
}

function getStats(codes)
    local stats = { power = 0, contact = 0, speed = 0, battingEye = 0, df = 0, stamina = 0, movement = 0, control = 0, oslg = 0, mt = 0 }
    for _, code in ipairs(codes) do
        local piece, grade = string.match(code, "^(%u+)_(%u+)$")
        if ratings[piece] and points[grade] then
            for _, rating in ipairs(ratings[piece]) do stats[rating] = stats[rating] + points[grade] end
        end
    end
    return stats
end
