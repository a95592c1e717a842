import { createServer } from 'node:net';
import {
  type ListenRequest,
  ListenResponse,
  TargetChangeTargetChangeType as Told,
} from '@firestore-emulator/proto/dist/google/firestore/v1/firestore.js';
import { WriteResult } from '@firestore-emulator/proto/dist/google/firestore/v1/write.js';
import { FirestoreServer } from '@firestore-emulator/server';

type Call = {
  on(event: 'data', listener: (request: ListenRequest) => void): void;
  on(event: 'end', listener: () => void): void;
  write(response: ListenResponse): void;
  end(): void;
};

const freePort = () =>
  new Promise<number>((resolve) => {
    const server = createServer().listen(0, () => {
      const { port } = server.address() as { port: number };
      server.close(() => resolve(port));
    });
  });

/**
 * Starts a Firestore emulator for tests, corrected where the app needs it. It has no access rules.
 */
export async function startFirestore() {
  const emulator = new FirestoreServer();
  const { state } = emulator;
  let listenersToRefuse = 0;

  // The emulator must accept writes that only check a document, and its `set` must replace all
  // fields, like the real service.
  const write = state.writeV1Document.bind(state);
  state.writeV1Document = (date, change) => {
    if (!change.has_update) return new WriteResult();
    const document = state.getDocument(change.update.name);
    if (!change.has_update_mask && document.metadata.hasExist) document.delete();
    return write(date, change);
  };

  // Replaces the emulator's own function, which reads only the first request on a connection. The
  // app starts and stops several listeners on one.
  function listen(call: Call) {
    const unsubscribersById = new Map<number, (() => void)[]>();
    const unsubscribe = (id: number) => unsubscribersById.get(id)?.forEach((each) => void each());
    const remove = (id: number, cause?: { code: number; message: string }) =>
      call.write(
        ListenResponse.fromObject({
          target_change: { target_change_type: Told.REMOVE, target_ids: [id], cause },
        }),
      );
    call.on('data', (request) => {
      const { has_remove_target, remove_target, add_target } = request;
      if (has_remove_target) {
        unsubscribe(remove_target);
        remove(remove_target);
      } else if (listenersToRefuse > 0) {
        listenersToRefuse -= 1;
        remove(add_target.target_id, { code: 7, message: 'Refused.' });
      } else {
        const unsubscribers: (() => void)[] = [];
        unsubscribersById.set(add_target.target_id, unsubscribers);
        state.v1Listen(
          request,
          (response) => call.write(response),
          (each) => unsubscribers.push(each),
        );
      }
    });
    call.on('end', () => {
      for (const id of unsubscribersById.keys()) unsubscribe(id);
      call.end();
    });
  }
  const { handlers } = (emulator as unknown as { server: { handlers: Map<string, object> } })
    .server;
  const handler = (name: string) =>
    handlers.get(`/google.firestore.v1.Firestore/${name}`) as {
      func: (...call: unknown[]) => void;
    };
  Object.assign(handler('Listen'), { func: listen });

  let onSwallowed: (() => void) | undefined;
  const { func: commit } = handler('Commit');
  handler('Commit').func = (...call) => {
    if (!onSwallowed) return commit(...call);
    onSwallowed();
    onSwallowed = undefined;
  };

  const port = await freePort();
  await emulator.start(port);
  return {
    config: { projectId: 'corvane', apiKey: 'none', host: `localhost:${port}`, ssl: false },
    refuseListener: () => {
      listenersToRefuse += 1;
    },
    /** Leaves the next write without a reply; resolves when that write arrives. */
    swallowWrite: () =>
      new Promise<void>((resolve) => {
        onSwallowed = resolve;
      }),
  };
}
