/*
 * Shows the landing page for international flights: a short reminder card above the menu of
 * services. The card prints only the start of the first reminder, and its link opens a dialog with
 * the full text. That text is kept as data, a list of paragraphs made of lines, and each line's
 * indent is worked out from how it begins.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { InternationalServices } from '@/core/serviceCatalogue';
import { settings } from '@/core/settings.generated';

/**
 * Shared by the card and the first paragraph of the dialog. It ends in mid-sentence, so both
 * places must add a continuation that starts with a space.
 */
const protocol = 'Please note that as per standard IATA protocol, non-citizen passengers are';

/**
 * Each inner list is one block in the dialog. Its first line is the React key of the block, and
 * each line is the key of its own text, so first lines must differ between blocks and lines must
 * differ within a block. No block may be empty, as lines[0] would then give no key.
 */
const paragraphs = [
  [`${protocol} required to present required travel document to support their one-way journey.`],
  [
    'You may refer to below list of sample accepted documents for your reference.',
    '• Proof of a return or onward journey upon entry',
    '• Travel Document to support one-way journey',
    'a. OEC',
    'b. Immigrant Visa',
    'c. Permanent Resident Card',
  ],
  [
    'Passenger is responsible for obtaining all required travel documents, visas and permits, and for complying with the laws, regulations, orders, demands and travel requirements of countries of origin, destination or transit. Velmora is not liable for any issues the passenger might encounter for non-compiance on the rlequired travel documentations.',
  ],
  [
    'For inquiries and concerns, please feel free to contact our 24/7 Customer Support at the following numbers:',
    `• Landline: ${settings.hotlineLandline}`,
    `• Smart: ${settings.hotlineSmart}`,
    `• Globe: ${settings.hotlineGlobe}`,
    `• Sun: ${settings.hotlineSun}`,
  ],
  [
    'For ticketing concerns, please feel free to contact our Ticketing Support at the following numbers (09:00 AM to 07:00 PM):',
    `• Globe: ${settings.ticketingGlobe}`,
    `• Smart: ${settings.ticketingSmart}`,
  ],
  ['Thank you.'],
  ['Your Travel Partner,', 'Velmora'],
];

/**
 * Gives the left margin by the line's first characters: "• Travel Document" gets 12, "a. OEC" gets
 * 28 and plain text gets 0. The pattern knows only a to c, so an item starting with "d. " would
 * not be indented unless the range is widened.
 */
const indentOf = (line: string) => (line.startsWith('•') ? 12 : /^[a-c]\. /.test(line) ? 28 : 0);

export function International() {
  const [isReading, setReading] = useState(false);
  return (
    <ScreenLayout>
      <View style={styles.card}>
        <SideBySide gap={8}>
          <Picture name="blueIcon" size={22} />
          <Txt weight="bold" color="text12" style={styles.title}>
            IMPORTANT REMINDERS
          </Txt>
          <Picture name="kzr" size={36} />
        </SideBySide>
        <Txt size={13} weight="semibold">
          Dear Business Partner,
        </Txt>
        <Txt size={13}>
          {protocol}
          <Txt size={13} weight="semibold">
            {' required to present...'}
          </Txt>
        </Txt>
        <Txt
          role="link"
          size={13}
          weight="semibold"
          color="blue1"
          style={styles.link}
          onPress={() => setReading(true)}
        >
          {'Read all reminders >'}
        </Txt>
      </View>
      <TileMenu entries={InternationalServices} />
      <Dialog visible={isReading} title="Notes and Reminders" onClose={() => setReading(false)}>
        {paragraphs.map((lines) => (
          <View key={lines[0]}>
            {lines.map((line) => (
              <Txt key={line} size={13} selectable style={{ marginLeft: indentOf(line) }}>
                {line}
              </Txt>
            ))}
          </View>
        ))}
      </Dialog>
    </ScreenLayout>
  );
}

/**
 * The title's flex takes up the free width, which pushes the second picture to the right edge of
 * the card.
 */
const styles = StyleSheet.create({
  card: { gap: 4, padding: 16, paddingBottom: 4, borderRadius: 16, backgroundColor: Colors.bg9 },
  title: { flex: 1 },
  link: { alignSelf: 'flex-end', paddingVertical: 12 },
});
