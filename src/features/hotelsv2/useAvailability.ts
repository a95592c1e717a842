import type { JsonReply } from '@/core/api/jsonApi';
import { showError } from '@/core/errors';
import type { Arguments, RequestDefinition } from '@/core/requests/table';
import { usePoll } from '@/core/requests/usePoll';
import type { Availability } from './records';

export const noRoom = 'No room available.';

/** Repeats a search for hotels or rooms until it ends. Returns the result, or shows an error. */
export function useAvailability<Body>(
  definition: RequestDefinition<Body, JsonReply<Availability>>,
) {
  const poll = usePoll(definition);
  return async (...body: Arguments<Body>) => {
    const { reply, error } = await poll(
      { every: 3000, isDone: (outcome) => outcome.reply?.data?.status !== 'in-progress' },
      ...body,
    );
    if (reply?.data?.status === 'complete') return reply.data;
    if (error) showError(error);
    // The server says "Success" even if no room is available, so replace that message.
    if (reply) showError(/^(success\W*)?$/i.test(reply.message ?? '') ? noRoom : reply.message);
  };
}
