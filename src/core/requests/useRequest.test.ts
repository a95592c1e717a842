import { NavigationContext } from '@react-navigation/native';
import { act, createElement } from 'react';
// @ts-expect-error: only tests import `react-dom/client`, so its types are not installed
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { defineRequests, query, type Sender } from './table';
import { useQuery } from './useRequest';

vi.mock('@react-navigation/native', async () => ({
  NavigationContext: (await import('react')).createContext(undefined),
}));
vi.mock('@/core/store/store', () => ({ sessionNumber: () => 0, dispatch: () => {} }));
vi.mock('@/platform/alert', () => ({ alert: () => {}, untilAlertsClosed: async () => {} }));
vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
vi.stubGlobal('window', { HTMLIFrameElement: class {} });

let asked: (() => void)[];
beforeEach(() => {
  asked = [];
});
const send: Sender<string, string> = {
  send: (body) => new Promise((resolve) => asked.push(() => resolve(body.toUpperCase()))),
  read: String,
  requiredInReply: Boolean,
};
const { find } = defineRequests('shop', { find: query({ key: 'a', type: 'A', send }) }).requests;
const answer = (place: number) => act(async () => asked[place]());

function Screen({ body, tell }: { body?: string; tell: (seen: unknown[]) => void }) {
  const { reply, busy } = useQuery(find, { body, refetchOnFocus: true });
  tell([reply, busy]);
  return null;
}

/** Mocks the DOM element, which is enough for a component that renders nothing. */
function screen() {
  const root = createRoot({
    nodeType: 1,
    tagName: 'div',
    ownerDocument: null,
    addEventListener() {},
  });
  const heard: Record<string, () => void> = {};
  const addListener = (event: string, listener: () => void) => {
    heard[event] = listener;
    return () => {};
  };
  const value = { addListener } as never;
  let seen: unknown[];
  const tell = (now: unknown[]) => {
    seen = now;
  };
  return {
    show: (body?: string) =>
      act(async () => {
        const shown = createElement(
          NavigationContext,
          { value },
          createElement(Screen, { body, tell }),
        );
        root.render(shown);
      }),
    emit: (event: string) => act(async () => heard[event]()),
    seen: () => seen,
  };
}

test('two screens with the same request each get their own reply', async () => {
  const [first, second] = [screen(), screen()];
  await first.show('a');
  await second.show('b');
  await answer(1);
  await answer(0);
  expect(first.seen()).toEqual(['A', false]);
  expect(second.seen()).toEqual(['B', false]);
});

test('fetches when there is a body, when it changes and when the screen gains focus', async () => {
  const { show, emit, seen } = screen();
  await show();
  expect(seen()).toEqual([undefined, false]);
  await show('a');
  await emit('focus');
  await show('a');
  expect(asked).toHaveLength(1);
  await answer(0);

  await show('b');
  await show('c');
  expect(seen()).toEqual(['A', true]);
  await answer(2);
  await answer(1);
  expect(seen()).toEqual(['C', false]);

  await emit('blur');
  await emit('focus');
  expect(seen()).toEqual(['C', true]);
  await answer(3);
  expect(seen()).toEqual(['C', false]);
});
