namespace Engine;

// What 5.1 has and its successor hasn't, written in Lua.
static partial class Lua51
{
    const string Prelude = """
        local debug, load, type, tostring, error = debug, load, type, tostring, error
        local concat, unpack51, floor, random, seed = table.concat, table.unpack, math.floor, math.random, math.randomseed
        _VERSION = "Lua 5.1"
        local part = {}
        local function text(v)
          local k = type(v)
          if k == "string" then return v elseif k == "number" then return tostring(v) end
          error("attempt to concatenate a " .. k .. " value", 3)
        end
        part.__concat = function(a, b)
          a = text(a)
          if #a + #b[1] > 16777216 then error("the text is too long", 2) end
          return a .. b[1]
        end
        __join = setmetatable({}, {__concat = function(a, b) return setmetatable({text(b)}, part) end, __metatable = false})
        unpack = unpack51; table.unpack = nil; table.pack = nil; bit32 = nil
        string.gfind = string.gmatch; string.dump = nil
        local rep = string.rep
        function string.rep(s, n)
          if type(n) == "number" and n <= 0 then return "" end
          if #tostring(s) * n > 16777216 then error("resulting string too large", 2) end
          return rep(s, n)
        end
        math.mod = math.fmod
        function math.log10(x) return math.log(x, 10) end
        function math.random(a, b) if b then return random(floor(a), floor(b)) elseif a then return random(floor(a)) end return random() end
        function math.randomseed(x) return seed(floor(x) % 2147483648) end
        function table.getn(t) return #t end
        function table.maxn(t) local m = 0 for k in pairs(t) do if type(k) == "number" and k > m then m = k end end return m end
        function table.foreach(t, f) for k, v in pairs(t) do local r = f(k, v) if r ~= nil then return r end end end
        function table.foreachi(t, f) for i = 1, #t do local r = f(i, t[i]) if r ~= nil then return r end end end
        function table.concat(t, sep, i, j)
          i = i or 1; j = j or #t
          local c
          local length, between = 0, sep and #tostring(sep) or 0
          for k = i, j do
            local v = t[k]
            if type(v) == "number" then c = c or {}; c[k] = tostring(v) elseif type(v) == "string" then length = length + #v end
            length = length + between
            if length > 16777216 then error("the text is too long", 2) end
          end
          if not c then return concat(t, sep, i, j) end
          for k = i, j do c[k] = c[k] or t[k] end
          return concat(c, sep, i, j)
        end
        function loadstring(s, name) return load(s, name or s, "t") end
        _G.load = function(f, name)
          local p = {}
          while true do local s = f() if s == nil or s == "" then break end p[#p + 1] = s end
          return load(concat(p), name or "=(load)", "t")
        end
        local function func(f, what)
          if type(f) == "function" then return f end
          local i = debug.getinfo((f or 1) + 2, "f")
          return i and i.func or error("bad argument #1 to '" .. what .. "' (invalid level)", 3)
        end
        local function env(f) for i = 1, 255 do local n, v = debug.getupvalue(f, i) if n == "_ENV" then return i, v elseif n == nil then return end end end
        function setfenv(f, t)
          local fn = func(f, "setfenv")
          local i = env(fn)
          if i then debug.upvaluejoin(fn, i, function() return t end, 1) end
          return fn
        end
        function getfenv(f)
          if f == 0 then return _G end
          local _, v = env(func(f, "getfenv"))
          return v or _G
        end
        """;
}
