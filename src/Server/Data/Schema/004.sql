-- Whoever mistypes the end of a maintenance hears of it at once, and closes nothing. One without an end lasts until it is deleted.
CREATE TRIGGER IF NOT EXISTS maintenance_end BEFORE INSERT ON setting
WHEN new.key = 'maintenance' AND json_type(new.value, '$.toDate') IS NOT NULL AND datetime(json_extract(new.value, '$.toDate')) IS NULL
BEGIN
    SELECT RAISE(ABORT, 'toDate is no moment');
END;
