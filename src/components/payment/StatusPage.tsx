import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { DateLike } from '@/core/dates';
import type { PictureName } from '@/core/images';
import { useScreenBackHandler } from '@/core/navigation/hooks';
import { useUntypedNavigation } from '@/core/navigation/untypedNavigation';
import { Button, buttonVariants } from '../basics/Button';
import { InfoBox } from '../basics/InfoBox';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { DetailRows, type Row } from '../lists/DetailRows';
import { ScreenLayout } from '../page/ScreenLayout';
import { goHome, Tag, Timestamp } from './Receipt';

export type StatusRecord = {
  /** What was done, such as "SEND MONEY". */
  tag?: string;
  headline: string;
  icon?: PictureName;
  logo?: PictureName;
  message?: string;
  /** One word, such as "PENDING". */
  status?: string;
  /**
   * The time to show; false hides it. The default is the time when the page opens, or with
   * `toStatus`, when the server has replied.
   */
  time?: DateLike | false;
  picture?: PictureName;
  rows?: readonly Row[];
  /** The first one is the main button. A button without `route` leads home. */
  buttons: readonly { label: string; route?: string; params?: object }[];
};

/**
 * The status of an order without a receipt: pending, rejected or cancelled. Children are shown
 * below the rows.
 */
export function StatusPage({ children, ...record }: PropsWithChildren<StatusRecord>) {
  const [opened] = useState(() => new Date());
  const { tag, headline, logo, message, status, time = opened, rows = [], buttons } = record;
  const { picture = 'pendingImage' } = record;
  const { navigate } = useUntypedNavigation();
  return (
    <ScreenLayout
      footer={buttons.map(({ label, route, params }, index) => (
        <Button
          key={label}
          {...(index > 0 && { ...buttonVariants.plain, ...buttonVariants.compact })}
          label={label}
          onPress={() => (route ? navigate(route, params) : goHome())}
        />
      ))}
    >
      {tag ? <Tag text={tag} /> : null}
      <InfoBox title={headline} icon={record.icon} logo={logo}>
        {message}
      </InfoBox>
      <Picture name={picture} size={112} style={styles.picture} />
      <View>
        {status ? (
          <Txt size="heading" weight="bold" color="text12" center>
            {status}
          </Txt>
        ) : null}
        {time === false ? null : <Timestamp time={time} />}
      </View>
      <DetailRows rows={rows} />
      {children}
    </ScreenLayout>
  );
}

/** Going back leads home instead of to the order's forms. */
export function StatusScreen({ status }: { status: StatusRecord }) {
  const stack = useUntypedNavigation();
  useScreenBackHandler(goHome);
  useEffect(
    () =>
      stack.addListener('beforeRemove', (event) => {
        if (event.data.action.type !== 'GO_BACK') return;
        event.preventDefault();
        goHome();
      }),
    [stack],
  );
  return <StatusPage {...status} />;
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
