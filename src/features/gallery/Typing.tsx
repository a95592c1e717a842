import { useState } from 'react';
import { Txt } from '@/components/basics/Txt';
import { Keypad } from '@/components/form/Keypad';
import { RangeSlider } from '@/components/form/RangeSlider';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Validators } from '@/core/validators';

export function Typing() {
  const [amount, setAmount] = useState('');
  const [range, setRange] = useState({ min: 0, max: 10_000 });
  const add = (sign: string) => setAmount((text) => Validators.formatAmountInput(text + sign));
  return (
    <ScreenLayout title="Keypad">
      <Txt size="title" weight="semibold" center>{`PHP ${amount || 0}`}</Txt>
      <Keypad
        onDigit={add}
        left={{ label: '.', name: 'Point', onPress: () => add('.') }}
        right={{
          label: '⌫',
          name: 'Delete',
          onPress: () => setAmount((text) => text.slice(0, -1)),
        }}
      />
      <RangeSlider sliderWidth={300} min={0} max={10_000} step={100} onValueChange={setRange} />
      <Txt center>{`From ${range.min} to ${range.max}`}</Txt>
    </ScreenLayout>
  );
}
