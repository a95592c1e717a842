/*
 * Two effects write to the member's chat record, one for the name and one for the unread count.
 * They run again when their values change, and a failed write is dropped silently.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectSessionCredentials } from '@/core/session';
import { useIsCurrent, useOwnRecord, useUnread } from './live';
import { introduce, noteUnread } from './steps';

const ignore = () => {};

/** Keeps the member's record in the chat: today's name, and how many conversations wait unread. */
export function useChatRecord() {
  const { regcode, fullname } = useSelector(selectSessionCredentials);
  const record = useOwnRecord();
  // Stays undefined until the record is there; a record without a count is taken as 0.
  const stored = record && (record.unseen_msg ?? 0);
  const unread = useUnread();
  const isCurrent = useIsCurrent();

  useEffect(() => {
    if (regcode) introduce({ regcode, fullname }).catch(ignore);
  }, [regcode, fullname]);

  useEffect(() => {
    const isKnown = isCurrent && stored !== undefined && unread !== undefined;
    // Writing just a differing number lets the effect come to rest once the record has caught up.
    if (isKnown && stored !== unread) noteUnread(regcode, unread).catch(ignore);
  }, [regcode, stored, unread, isCurrent]);
}
