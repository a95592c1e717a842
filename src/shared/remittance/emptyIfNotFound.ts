import type { Sender } from '@/core/requests/table';
import { isNotFound } from './people';

/** For server methods that return an error instead of an empty list. */
export const emptyIfNotFound = <Body, Reply extends { T_DATA?: unknown[] }>(
  sender: Sender<Body, Reply>,
): Sender<Body, Reply> => ({
  read: sender.read,
  send: (body) =>
    sender.send(body).catch((error) => {
      if (isNotFound(error)) return { code: 200, data: { T_DATA: [] } };
      throw error;
    }),
});
