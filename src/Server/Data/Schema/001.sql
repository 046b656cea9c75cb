-- The game server's database. SQLite 3.37 or newer.
-- Moments (..._at) are whole seconds since 1970 in UTC. Texts named JSON hold the wire form of their record.

------------------------------------------------------------------ players

-- What others search, rank or see. Seeded players have a row here and nowhere in account or record.
CREATE TABLE player (
    user_idx            INTEGER PRIMARY KEY AUTOINCREMENT,       -- never used twice
    nickname            TEXT    NOT NULL COLLATE NOCASE UNIQUE,
    cleared_chapter_num INTEGER NOT NULL DEFAULT 0,              -- copy of the record's field, for ranking
    power               REAL    NOT NULL DEFAULT 0,              -- copy of power1
    created_at          INTEGER NOT NULL,
    seen_at             INTEGER NOT NULL,
    seed_pace           REAL                                     -- seeded players only: days of progress in one day
) STRICT;
CREATE INDEX player_by_chapter ON player (cleared_chapter_num DESC, power DESC) WHERE seed_pace IS NULL;
CREATE INDEX player_by_power   ON player (power)                                WHERE seed_pace IS NULL;

-- What signs a player in, and what only an operator may change. No secret stands here in the clear.
CREATE TABLE account (
    user_idx           INTEGER PRIMARY KEY REFERENCES player ON DELETE CASCADE,
    user_id            TEXT    NOT NULL UNIQUE,
    language           TEXT    NOT NULL DEFAULT 'KO',
    cloud_id           TEXT    UNIQUE,                           -- firebaseId
    cloud_profile      TEXT,                                     -- JSON: the four _FBUser_ texts
    transfer_hash      BLOB    UNIQUE,                           -- SHA-256 of the transfer key (authKey)
    dev_grade          INTEGER NOT NULL DEFAULT 0,
    remove_asked_at    INTEGER,
    remove_at          INTEGER,                                  -- when the account goes for good
    blocked_until      INTEGER,                                  -- 0: without end
    block_message      TEXT,
    chat_blocked_until INTEGER                                   -- 0: without end
) STRICT;
CREATE INDEX account_to_remove ON account (remove_at) WHERE remove_at IS NOT NULL;

-- One login key for each device that plays the account; the ten newest are valid.
CREATE TABLE login_key (
    key_hash BLOB    PRIMARY KEY,
    user_idx INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    made_at  INTEGER NOT NULL
) STRICT, WITHOUT ROWID;
CREATE INDEX login_key_by_user ON login_key (user_idx, made_at);

-- The one running session of a player, with the last answer that must not be worked out twice.
CREATE TABLE session (
    user_idx    INTEGER PRIMARY KEY REFERENCES account ON DELETE CASCADE,
    token_hash  BLOB    NOT NULL,                                -- SHA-256 of httpToken
    started_at  INTEGER NOT NULL,
    greeted     INTEGER NOT NULL DEFAULT 0,                      -- 1 once it has got its mailbox and its guild
    last_no     INTEGER NOT NULL DEFAULT 0,                      -- requestNo of the last change
    last_answer TEXT                                             -- its answer, before enciphering
) STRICT;

CREATE TABLE push_token (
    token    TEXT    PRIMARY KEY,
    user_idx INTEGER NOT NULL REFERENCES account ON DELETE CASCADE
) STRICT, WITHOUT ROWID;
CREATE INDEX push_token_by_user ON push_token (user_idx);

-- The player's record: one row for a field, or one row for an entry where the field is a map that is saved entry by entry.
-- A save writes only its rows; a login reads one unbroken range.
CREATE TABLE record (
    user_idx INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    field    TEXT    NOT NULL,                                   -- the record's own name: gold, myQuests, equipmentSubs3
    entry    TEXT    NOT NULL DEFAULT '',                        -- '' for a whole field, else the map's key
    value    ANY     NOT NULL,                                   -- a number, a text, or JSON
    PRIMARY KEY (user_idx, field, entry)
) STRICT, WITHOUT ROWID;

-- Summons of today and yesterday.
CREATE TABLE summon (
    user_idx INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    day      INTEGER NOT NULL,                                   -- yyyymmdd
    kind     TEXT    NOT NULL,                                   -- equipmentSub1 .. 7, skill, drone, amplifier
    item     TEXT    NOT NULL,
    count    INTEGER NOT NULL,
    PRIMARY KEY (user_idx, day, kind, item)
) STRICT, WITHOUT ROWID;

CREATE TABLE mail (
    mail_idx   INTEGER PRIMARY KEY AUTOINCREMENT,
    user_idx   INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    title      TEXT    NOT NULL,
    message    TEXT    NOT NULL DEFAULT '',
    rewards    TEXT    NOT NULL DEFAULT '[]',                    -- JSON: reward records
    created_at INTEGER NOT NULL,
    until_at   INTEGER
) STRICT;
CREATE INDEX mail_by_user ON mail (user_idx);

-- Push events that wait for their player: guild news, and whatever an operator writes by hand.
CREATE TABLE outbox (
    id        INTEGER PRIMARY KEY AUTOINCREMENT,
    user_idx  INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    event     TEXT    NOT NULL,
    arguments TEXT    NOT NULL DEFAULT '[]'                      -- JSON array
) STRICT;
CREATE INDEX outbox_by_user ON outbox (user_idx);

------------------------------------------------------------------ guilds

CREATE TABLE guild (
    guild_idx   INTEGER PRIMARY KEY AUTOINCREMENT,
    name        TEXT    NOT NULL COLLATE NOCASE UNIQUE,
    description TEXT    NOT NULL DEFAULT '',
    notice      TEXT    NOT NULL DEFAULT '',
    join_type   INTEGER NOT NULL DEFAULT 0 CHECK (join_type IN (0, 1, 2)),
    mark_idx    INTEGER,
    exp         REAL    NOT NULL DEFAULT 0,                      -- all experience ever; the level follows from it
    buffs       TEXT    NOT NULL DEFAULT '[]',                   -- JSON: votes of each guild buff
    created_at  INTEGER NOT NULL
) STRICT;
CREATE INDEX guild_by_exp ON guild (exp DESC);

CREATE TABLE guild_member (
    user_idx   INTEGER PRIMARY KEY REFERENCES player ON DELETE CASCADE,
    guild_idx  INTEGER NOT NULL REFERENCES guild ON DELETE CASCADE,
    rank       INTEGER NOT NULL DEFAULT 2 CHECK (rank IN (0, 1, 2)),
    joined_at  INTEGER NOT NULL,
    point      INTEGER NOT NULL DEFAULT 0,
    week_point INTEGER NOT NULL DEFAULT 0,
    week       INTEGER NOT NULL DEFAULT 0                        -- the week that week_point counts; another week means 0
) STRICT;
CREATE INDEX guild_member_by_guild ON guild_member (guild_idx, joined_at);
CREATE UNIQUE INDEX guild_has_one_master ON guild_member (guild_idx) WHERE rank = 0;

CREATE TABLE guild_request (
    user_idx  INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    guild_idx INTEGER NOT NULL REFERENCES guild ON DELETE CASCADE,
    asked_at  INTEGER NOT NULL,
    PRIMARY KEY (user_idx, guild_idx)
) STRICT, WITHOUT ROWID;
CREATE INDEX guild_request_by_guild ON guild_request (guild_idx, asked_at);

------------------------------------------------------------------ rankings and battles

-- Greater is better on every board, so a defense time is stored negative.
CREATE TABLE score (
    board     TEXT    NOT NULL,                                  -- boss, guild, defense_12
    period    INTEGER NOT NULL,                                  -- day or week number of the board
    owner_idx INTEGER NOT NULL,                                  -- a player, on the board guild a guild
    value     REAL    NOT NULL,
    power     REAL    NOT NULL DEFAULT 0,
    PRIMARY KEY (board, period, owner_idx)
) STRICT, WITHOUT ROWID;
CREATE INDEX score_by_value ON score (board, period, value DESC);

-- The build and the path of a player's best defense, fielded as a computer-played ally for others.
CREATE TABLE defense_run (
    defense_num INTEGER NOT NULL,
    user_idx    INTEGER NOT NULL REFERENCES account ON DELETE CASCADE,
    record_time REAL    NOT NULL,
    loadout     TEXT    NOT NULL,                                -- JSON: BattleUserInfo
    track       TEXT    NOT NULL DEFAULT '',                     -- moveInfo as sent
    PRIMARY KEY (defense_num, user_idx)
) STRICT;
CREATE INDEX defense_run_by_time ON defense_run (defense_num, record_time);

------------------------------------------------------------------ chat

CREATE TABLE chat_line (
    channel TEXT    NOT NULL,                                    -- kr/KO/normal, kr/KO/system, kr/guild/7
    time    INTEGER NOT NULL,                                    -- the line's own time field, made unique within its channel; also its key
    line    TEXT    NOT NULL,                                    -- JSON: Chat
    PRIMARY KEY (channel, time)
) STRICT, WITHOUT ROWID;

------------------------------------------------------------------ written by operators, read again every 10 seconds

CREATE TABLE notice (
    idx        INTEGER PRIMARY KEY,
    kind       TEXT    NOT NULL CHECK (kind IN ('pop', 'ticker')),
    title_kr   TEXT    NOT NULL DEFAULT '',
    title_en   TEXT    NOT NULL DEFAULT '',
    message_kr TEXT    NOT NULL DEFAULT '',
    message_en TEXT    NOT NULL DEFAULT '',
    url_kr     TEXT    NOT NULL DEFAULT '',
    url_en     TEXT    NOT NULL DEFAULT '',
    frequency  REAL    NOT NULL DEFAULT 600,                     -- ticker: seconds until it may pass again
    from_at    INTEGER NOT NULL,
    until_at   INTEGER NOT NULL
) STRICT;

CREATE TABLE address_block (
    address  TEXT    PRIMARY KEY,
    until_at INTEGER NOT NULL DEFAULT 0,                         -- 0: without end
    message  TEXT    NOT NULL DEFAULT ''
) STRICT, WITHOUT ROWID;

CREATE TABLE setting (
    key   TEXT PRIMARY KEY,                                      -- maintenance, remoteConfig, minimumBuild
    value TEXT NOT NULL                                          -- JSON
) STRICT, WITHOUT ROWID;

