import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Loadable } from '@/core/Loadable';
import { alert } from '@/platform/alert';

type Closing = { onClose: () => void };
type Shown = { visible: boolean };

/**
 * Loads a large sheet or dialog as soon as a field that opens it is shown, so that it is ready when
 * the member presses the field.
 */
export function lazyDialog<Props extends Closing>(
  fetch: () => Promise<ComponentType<Props>>,
): ComponentType<Props & Shown> {
  const loadable = new Loadable(fetch);
  return (props) => <LazyDialog loadable={loadable} props={props} />;
}

type LazyDialogProps<Props> = { loadable: Loadable<Props>; props: Props & Shown };

function LazyDialog<Props extends Closing>({ loadable, props }: LazyDialogProps<Props>) {
  const { visible, onClose } = props;
  const [Sheet, setSheet] = useState(() => loadable.component);
  const giveUp = useEffectEvent(() => {
    if (!visible) return;
    onClose();
    alert('Error', 'We could not load this. Please check your connection and try again.');
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a press retries a failed load
  useEffect(() => {
    if (Sheet) return;
    let isLast = true;
    loadable.load().then(
      (loaded) => setSheet(() => loaded),
      () => isLast && giveUp(),
    );
    return () => {
      isLast = false;
    };
  }, [loadable, Sheet, visible]);

  return visible && Sheet ? <Sheet {...props} /> : null;
}
