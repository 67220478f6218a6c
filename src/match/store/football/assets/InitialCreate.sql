CREATE TABLE "match" (
  id INTEGER PRIMARY KEY,
  matchStatus INTEGER NOT NULL,
  leagueId INTEGER NOT NULL,
  matchTime INTEGER NOT NULL,
  actualStartTime INTEGER,
  homeTeam TEXT NOT NULL,
  homeTeamId INTEGER,
  awayTeam TEXT NOT NULL,
  awayTeamId INTEGER,
  homeScore INTEGER,
  awayScore INTEGER,
  homeHalfScore INTEGER,
  awayHalfScore INTEGER,
  homeRedCard INTEGER,
  awayRedCard INTEGER,
  homeYellowCard INTEGER,
  awayYellowCard INTEGER,
  letgoal REAL,
  matchNo TEXT,
  tvList TEXT,
  isHasLineup INTEGER NOT NULL,
  homeRanking TEXT,
  awayRanking TEXT,
  explain TEXT,
  homeCornerKick INTEGER,
  awayCornerKick INTEGER,
  explain2 TEXT,
  overUnder REAL
);
CREATE TABLE league (
  id INTEGER PRIMARY KEY,
  shortName TEXT NOT NULL,
  isLevel1 INTEGER NOT NULL,
  fullName TEXT,
  leagueColor TEXT
);
-- AUTOINCREMENT never reuses the id of a deleted note. A page may still hold that id, and would overwrite another note.
CREATE TABLE note (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  scheduleId INTEGER NOT NULL,
  text TEXT NOT NULL,
  updateTime INTEGER
);
