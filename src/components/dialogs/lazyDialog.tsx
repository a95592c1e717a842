import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Loadable } from '@/core/Loadable';
import { alert } from '@/platform/alert';

type ClosableProps = { onClose: () => void };
type VisibleProps = { visible: boolean };

/**
 * Loads a large sheet or dialog as soon as a field that opens it is shown, so that it is usually
 * ready when the member presses the field.
 */
export function lazyDialog<Props extends ClosableProps>(
  fetch: () => Promise<ComponentType<Props>>,
): ComponentType<Props & VisibleProps> {
  const loadable = new Loadable(fetch);
  return (props) => <LazyDialog loadable={loadable} props={props} />;
}

type LazyDialogProps<Props> = { loadable: Loadable<Props>; props: Props & VisibleProps };

function LazyDialog<Props extends ClosableProps>({ loadable, props }: LazyDialogProps<Props>) {
  const { visible, onClose } = props;
  const [Sheet, setSheet] = useState(() => loadable.component);
  const showLoadError = useEffectEvent(() => {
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
      () => isLast && showLoadError(),
    );
    return () => {
      isLast = false;
    };
  }, [loadable, Sheet, visible]);

  return visible && Sheet ? <Sheet {...props} /> : null;
}
