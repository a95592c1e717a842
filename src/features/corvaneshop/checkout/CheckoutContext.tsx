import { createContext, type PropsWithChildren, useState } from 'react';
import type { Choices } from './order';

const initialChoices: Choices = { paymentMethod: 'WENZO', paymentTerm: 'For Delivery' };

export const CheckoutContext = createContext({
  choices: initialChoices,
  choose: (_changes: Partial<Choices>) => {},
});

export function CheckoutContextProvider({ children }: PropsWithChildren) {
  const [choices, setChoices] = useState(initialChoices);
  const choose = (changes: Partial<Choices>) => setChoices((before) => ({ ...before, ...changes }));
  return <CheckoutContext value={{ choices, choose }}>{children}</CheckoutContext>;
}
