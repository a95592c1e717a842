/*
 * Compares the stored chat record with the live unread count and saves the difference, while a
 * separate effect saves the name. Errors of both writes are ignored.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { selectSessionCredentials } from '@/core/session';
import { saveChatUser, saveUnreadCount } from './chatActions';
import { useChatUser, useIsSynced, useUnreadCount } from './chatHooks';

const ignore = () => {};

/**
 * Updates the member's chat record with the current name and the number of unread conversations.
 */
export function useSyncChatUser() {
  const { regcode, fullname } = useSelector(selectSessionCredentials);
  const record = useChatUser();
  // A loaded record without a count gives 0, but a missing record gives undefined, which holds
  // back the second effect.
  const stored = record && (record.unseen_msg ?? 0);
  const unread = useUnreadCount();
  const isCurrent = useIsSynced();

  useEffect(() => {
    if (regcode) saveChatUser({ regcode, fullname }).catch(ignore);
  }, [regcode, fullname]);

  useEffect(() => {
    // A count of 0 is a known value, so the check is against undefined; otherwise the last read
    // conversation would not be saved.
    const isKnown = isCurrent && stored !== undefined && unread !== undefined;
    if (isKnown && stored !== unread) saveUnreadCount(regcode, unread).catch(ignore);
  }, [regcode, stored, unread, isCurrent]);
}
