CREATE TABLE blacklist (
  id INTEGER PRIMARY KEY,
  loginUserId INTEGER,
  targetType INTEGER NOT NULL,
  targetId INTEGER NOT NULL,
  targetName TEXT NOT NULL,
  targetAvatar TEXT,
  createTime INTEGER NOT NULL
);
