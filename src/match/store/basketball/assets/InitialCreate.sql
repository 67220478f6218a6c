CREATE TABLE "match" (
  id INTEGER PRIMARY KEY,
  leagueId INTEGER NOT NULL,
  matchTime INTEGER NOT NULL,
  matchStatus INTEGER NOT NULL,
  remainTimeString TEXT,
  homeTeam TEXT NOT NULL,
  homeTeamId INTEGER,
  awayTeam TEXT NOT NULL,
  awayTeamId INTEGER,
  homeScore INTEGER,
  awayScore INTEGER,
  letGoal REAL,
  explain TEXT,
  matchNo TEXT,
  stHomeScore INTEGER,
  stAwayScore INTEGER,
  ndHomeScore INTEGER,
  ndAwayScore INTEGER,
  rdHomeScore INTEGER,
  rdAwayScore INTEGER,
  thHomeScore INTEGER,
  thAwayScore INTEGER,
  otHomeScore INTEGER,
  otAwayScore INTEGER,
  isHasLive INTEGER NOT NULL,
  overUnder REAL,
  homeRanking TEXT,
  awayRanking TEXT
);
CREATE TABLE league (
  id INTEGER PRIMARY KEY,
  shortName TEXT NOT NULL,
  fullName TEXT,
  isLevel1 INTEGER NOT NULL,
  leagueColor TEXT
);
-- AUTOINCREMENT never reuses the id of a deleted note. A page may still hold that id, and would overwrite another note.
CREATE TABLE note (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  scheduleId INTEGER NOT NULL,
  text TEXT NOT NULL,
  updateTime INTEGER
);
