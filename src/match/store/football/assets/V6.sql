-- The author of the note: NULL if nobody was logged in, -1 if the note is older than this column.
ALTER TABLE note ADD COLUMN userId INTEGER;
UPDATE note SET userId = -1;
-- Matches, or only the notes on them, that a user has deleted. The cloud may not know this yet.
-- AUTOINCREMENT never reuses an id. While a deletion is sent, the user may delete the same match again. When the first
-- one is done, the second must not be removed with it.
CREATE TABLE deletion (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  userId INTEGER NOT NULL,
  scheduleId INTEGER NOT NULL,
  isNote INTEGER NOT NULL
);
