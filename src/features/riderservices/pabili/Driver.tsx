/*
 * Draws two screens around the same sample driver, whose card they share. One lays a draggable
 * panel over a still map, and the position in which the panel settles decides where the card shows
 * the stars. The other is a chat that starts from the sample conversation and keeps its messages
 * in component state. Its footer input edits a draft, and sending moves the draft into the list
 * and empties the input.
 */
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout, ScreenPanel } from '@/components/page/ScreenLayout';
import { formatDate } from '@/core/dates';
import { callNumber } from '@/platform/links';
import { MessageInput } from '@/shared/chat/MessageInput';
import { MessageList } from '@/shared/chat/MessageList';
import { DraggablePanel } from './DraggablePanel';
import { BottomBar, FillSpace, Stars, StaticMap } from './Layout';
import { conversation, driver } from './samples';

/**
 * Each inner array is a row, and each pair holds a picture name and its text. `as const` keeps the
 * picture names as literal types instead of plain strings. The names also serve as React keys, the
 * first one of a row for the row itself, so they must stay distinct.
 */
const cells = [
  [
    ['scheduled', 'Scheduled Booking'],
    ['items', '2 Items'],
  ],
  [
    ['stops', '3 Stops'],
    ['cash', 'Cash'],
  ],
] as const;

export function TestMap() {
  const [isRaised, setRaised] = useState(false);
  // The same element goes into one of two slots of the card: under the name while the panel is
  // down, beside the name once it is raised. The two conditions below are opposites, so the stars
  // show exactly once.
  const stars = <Stars full="yellow_star" empty="gray_star" size={16} />;
  return (
    <ScreenPanel>
      <StaticMap />
      <DraggablePanel heightDivisor={4} riseDivisor={8} onSettle={setRaised}>
        <View style={styles.details}>
          <DriverCard below={isRaised ? null : stars}>{isRaised ? stars : null}</DriverCard>
          {cells.map((row) => (
            <SideBySide key={row[0][0]}>
              {row.map(([picture, text]) => (
                <FillSpace key={picture}>
                  <SideBySide gap={8}>
                    <Picture name={picture} />
                    <Txt size={13}>{text}</Txt>
                  </SideBySide>
                </FillSpace>
              ))}
            </SideBySide>
          ))}
        </View>
      </DraggablePanel>
      <BottomBar />
    </ScreenPanel>
  );
}

/** Messages are not sent to anyone, and are lost when this screen closes. */
export function PabiliChats() {
  const [messages, setMessages] = useState(conversation);
  const [text, setText] = useState('');

  // Appends the draft to a new array, so the imported sample list is left unchanged. An empty
  // draft adds nothing.
  function send() {
    if (!text) return;
    const time = formatDate(new Date(), 'MMM-DD-YYYY hh:mm A');
    // The id is the length before the message is added: with 5 messages in the list, the new one
    // gets '5'. As messages are only appended here, a later message gets a higher number than an
    // earlier one.
    setMessages([
      ...messages,
      { id: String(messages.length), text, time, isOwn: true, isSeen: false },
    ]);
    setText('');
  }

  return (
    <ScreenLayout
      scroll={false}
      footer={<MessageInput text={text} onChangeText={setText} onSend={send} />}
    >
      <DriverCard>
        <IconButton icon="call" label="Call" onPress={() => callNumber('000')} />
      </DriverCard>
      <MessageList messages={messages} />
    </ScreenLayout>
  );
}

/**
 * Puts `children` at the right of the name and `below` between the name and the vehicle. The
 * constant is defined after the components that use it, which works because they read it only when
 * they render, after the module has loaded.
 */
const DriverCard = ({ below, children }: PropsWithChildren<{ below?: ReactNode }>) => (
  <SideBySide>
    <Picture name="test_profile" size={56} />
    <FillSpace>
      <SideBySide>
        <FillSpace>
          <Txt weight="bold" color="text12">
            {driver.name}
          </Txt>
        </FillSpace>
        {children}
      </SideBySide>
      {below}
      <Txt size="small" color="text13">
        {driver.vehicle}
      </Txt>
      <Txt size="small" color="text13">
        {driver.plate}
      </Txt>
    </FillSpace>
  </SideBySide>
);

const styles = StyleSheet.create({ details: { gap: 16, paddingTop: 8 } });
