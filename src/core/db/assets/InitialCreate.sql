-- These tables aren't used. Each sport keeps its notes in a file of its own.
CREATE TABLE note (
  id INTEGER PRIMARY KEY,
  text TEXT NOT NULL,
  updateTime INTEGER
);
CREATE TABLE notematch (
  noteId INTEGER NOT NULL,
  sportsType INTEGER NOT NULL,
  scheduleId INTEGER NOT NULL,
  PRIMARY KEY (noteId, sportsType, scheduleId)
);
