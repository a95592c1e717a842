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

let openRequests: (() => void)[];
beforeEach(() => {
  openRequests = [];
});
const send: Sender<string, string> = {
  send: (body) => new Promise((resolve) => openRequests.push(() => resolve(body.toUpperCase()))),
  read: String,
  requiredInReply: Boolean,
};
const { find } = defineRequests('shop', { find: query({ key: 'a', type: 'A', send }) }).requests;
const replyTo = (index: number) => act(async () => openRequests[index]());

function Screen({ body, onRender }: { body?: string; onRender: (seen: unknown[]) => void }) {
  const { reply, busy } = useQuery(find, { body, refetchOnFocus: true });
  onRender([reply, busy]);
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
  const listeners: Record<string, () => void> = {};
  const addListener = (event: string, listener: () => void) => {
    listeners[event] = listener;
    return () => {};
  };
  const value = { addListener } as never;
  let seen: unknown[];
  const onRender = (now: unknown[]) => {
    seen = now;
  };
  return {
    show: (body?: string) =>
      act(async () => {
        const shown = createElement(
          NavigationContext,
          { value },
          createElement(Screen, { body, onRender }),
        );
        root.render(shown);
      }),
    emit: (event: string) => act(async () => listeners[event]()),
    seen: () => seen,
  };
}

test('two screens with the same request each get their own reply', async () => {
  const [first, second] = [screen(), screen()];
  await first.show('a');
  await second.show('b');
  await replyTo(1);
  await replyTo(0);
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
  expect(openRequests).toHaveLength(1);
  await replyTo(0);

  await show('b');
  await show('c');
  expect(seen()).toEqual(['A', true]);
  await replyTo(2);
  await replyTo(1);
  expect(seen()).toEqual(['C', false]);

  await emit('blur');
  await emit('focus');
  expect(seen()).toEqual(['C', true]);
  await replyTo(3);
  expect(seen()).toEqual(['C', false]);
});
