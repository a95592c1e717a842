import type { FirebaseApp } from 'firebase/app';
import {
  equalTo,
  get,
  getDatabase,
  goOnline,
  onValue,
  orderByChild,
  query,
  ref,
  runTransaction,
} from 'firebase/database';
import type { Message } from './documentStore';

/**
 * The messages about rentals, stored under "/chats" in Firebase's Realtime Database at `url`, or in
 * the project's default one.
 */
export function realtime(app: FirebaseApp, url?: string) {
  const database = getDatabase(app, url);

  // Fails if there is no connection. The library itself would wait for one, so a write could happen
  // much later.
  async function connected() {
    // Connect at once, because the library may wait minutes after a lost connection.
    goOnline(database);
    let stop = () => {};
    await new Promise<void>((resolve, reject) => {
      setTimeout(() => reject({ code: 'unavailable' }), 5000);
      stop = onValue(ref(database, '.info/connected'), (state) => state.val() && resolve());
    }).finally(() => stop());
  }

  return {
    async read(regcode: string): Promise<Message[]> {
      await connected();
      const [sent, received] = await Promise.all(
        ['sender_regcode', 'receiver_regcode'].map((side) =>
          get(query(ref(database, 'chats'), orderByChild(side), equalTo(regcode))),
        ),
      );
      return Object.values({ ...sent.val(), ...received.val() });
    },

    async store(message: Message) {
      await connected();
      for (let { time } = message; ; time += 1) {
        const { snapshot } = await runTransaction(
          ref(database, `chats/${time}`),
          (existing) => (existing ? undefined : { ...message, time }),
          { applyLocally: false },
        );
        if (snapshot.val()?.id === message.id) return;
      }
    },
  };
}
