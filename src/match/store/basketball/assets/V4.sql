-- Who wrote it. Empty when nobody was logged in, -1 in notes from the time before this column.
ALTER TABLE note ADD COLUMN userId INTEGER;
UPDATE note SET userId = -1;
-- What a user has deleted and his cloud may not have heard of: a match, or only the note on it.
-- AUTOINCREMENT: what is deleted again while the first deletion is sent must not be taken for that one.
CREATE TABLE deletion (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  userId INTEGER NOT NULL,
  scheduleId INTEGER NOT NULL,
  isNote INTEGER NOT NULL
);
