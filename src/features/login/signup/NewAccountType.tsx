/*
 * Lets the user choose between a free and a dealer account on two cards, one of which can be
 * opened to show its details. The page holds the choice and the open flag, and the cards get
 * everything as props. The choice stays local until the user continues; it is then written to the
 * wizard's values, where it decides which steps follow. The back button closes an open card before
 * it leaves the page.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { StepPage } from '@/components/wizard/StepPage';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { hiddenProps } from '@/platform/browserProps';
import { MotionView } from '@/platform/MotionView';
import type { AccountType, SignupStep } from './form';

/**
 * The keys serve as account types and as the names shown on the cards, so changing one changes
 * both the text and the stored value.
 */
const types = {
  'Free Account': {
    chip: 'For everyone',
    picture: 'wallet',
    short: 'Your own wallet in just a few minutes.',
    details: [
      'Cash in, send money and pay bills',
      'Buy load, book flights and hotels, get insured',
      'You need your mobile number and an email address',
    ],
  },
  Dealer: {
    chip: 'For business',
    picture: 'network',
    short: 'Everything in a free account, plus your own network.',
    details: [
      'A place in the member network, where you can earn',
      'Dealer prices in the shop',
      'You need a registration code with its PIN and tracking number, and a sponsor',
    ],
  },
} as const;

/**
 * Object.keys is typed as string[], hence the cast. String keys like these keep their order of
 * insertion, so the free account comes first.
 */
const names = Object.keys(types) as AccountType[];

export function NewAccountType({ set, next, onBackPress }: SignupStep) {
  const [chosen, setChosen] = useState<AccountType>('Free Account');
  // One flag is enough for both cards: it applies to the chosen one, so two cards can't be open
  // together.
  const [isOpen, setOpen] = useState(false);
  const { navigate } = useStackNavigation();

  // There is no dependency list on purpose of freshness: the handler is registered again after
  // each render and so sees the current isOpen. Whatever onBackPress returns becomes the effect's
  // cleanup.
  useEffect(() =>
    onBackPress(() => {
      // With details open, back only closes them. Otherwise the stored type returns to the free
      // account, which also puts the wizard back on that type's list of steps.
      if (isOpen) setOpen(false);
      else set({ acctype: 'Free Account' });
      // This is still the value from the render that registered the handler, so it is true when a
      // card was just closed, despite setOpen(false) above.
      return isOpen;
    }),
  );

  function proceed() {
    // The type has to be stored along with the move, because it picks the next page: Registration
    // for a free account, NetworkInfo for a dealer.
    set({ acctype: chosen });
    next();
  }

  const quickSignup = (
    <Txt
      role="link"
      center
      weight="medium"
      color="blue1"
      onPress={() => navigate('RegistrationScreen')}
      style={styles.quick}
    >
      Quick sign-up
    </Txt>
  );

  return (
    <StepPage title={['Which account\n', 'suits you?']} onContinue={proceed} footer={quickSignup}>
      <View role="radiogroup" aria-label="Account type" style={styles.cards}>
        {names.map((name) => (
          <Card
            key={name}
            name={name}
            isChosen={name === chosen}
            isOpen={isOpen && name === chosen}
            isHidden={isOpen && name !== chosen}
            onChoose={() => setChosen(name)}
            onOpen={() => {
              // Opening a card must also choose it, since the open flag applies to the chosen
              // card. Without this line, the details of the other card could unfold.
              setChosen(name);
              setOpen(true);
            }}
          />
        ))}
      </View>
    </StepPage>
  );
}

/**
 * The page derives these flags. If Dealer is chosen and open, its card has isOpen and the free
 * account's card has isHidden; with nothing open, both flags are false on both cards.
 */
type CardProps = {
  name: AccountType;
  isChosen: boolean;
  isOpen: boolean;
  isHidden: boolean;
  onChoose: () => void;
  onOpen: () => void;
};

function Card({ name, isChosen, isOpen, isHidden, onChoose, onOpen }: CardProps) {
  const { chip, picture, short, details } = types[name];
  // One number drives both height and opacity, so a card fades while it shrinks.
  const visibility = isHidden ? 0 : 1;

  return (
    <MotionView
      animate={{ flexGrow: visibility, opacity: visibility }}
      duration={340}
      {...hiddenProps(isHidden)}
      style={styles.place}
    >
      <View style={[styles.card, isChosen && styles.chosen]}>
        <Pressable
          role="radio"
          aria-checked={isChosen}
          aria-label={name}
          onPress={onChoose}
          style={styles.main}
        >
          <View style={styles.head}>
            <View style={styles.texts}>
              <View style={styles.chip}>
                <Txt size="small" weight="medium">
                  {chip}
                </Txt>
              </View>
              <Txt size={isChosen ? 20 : 18} weight="medium">
                {name}
              </Txt>
            </View>
            <MotionView
              animate={{ scale: isChosen ? 1 : 0.83 }}
              duration={500}
              style={styles.picture}
            >
              <Picture name={picture} size={84} />
            </MotionView>
          </View>
          <Txt size={13} weight="medium" color="text9">
            {short}
          </Txt>
        </Pressable>
        {isOpen ? (
          details.map((line) => (
            <View key={line} style={styles.line}>
              <Picture name="check" size={16} tint={Colors.colorPrimaryDark} />
              <Txt size={13} style={styles.text}>
                {line}
              </Txt>
            </View>
          ))
        ) : (
          <Txt role="link" size="small" weight="medium" color="blue1" onPress={onOpen}>
            See details
          </Txt>
        )}
      </View>
    </MotionView>
  );
}

/**
 * In place, flexBasis 0 leaves the height to flexGrow alone: two cards at 1 share the space
 * equally, while 1 and 0 give all of it to the open card. The hidden overflow cuts off the content
 * of the shrinking one. The card's border is there from the start, only transparent, so choosing a
 * card doesn't shift its content.
 */
const styles = StyleSheet.create({
  cards: { flexGrow: 1, minHeight: 384 },
  place: { flexBasis: 0, overflow: 'hidden', justifyContent: 'center' },
  card: {
    margin: 4,
    padding: 14,
    gap: 6,
    borderRadius: 20,
    borderWidth: 2,
    borderColor: Colors.transparent,
    backgroundColor: Colors.white,
    boxShadow: Shadows.card,
  },
  main: { gap: 6 },
  chosen: { borderColor: Colors.colorPrimary },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 8 },
  chip: {
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: Colors.colorPrimary,
  },
  picture: { transformOrigin: 'right' },
  line: { flexDirection: 'row', gap: 10 },
  text: { flex: 1 },
  quick: { paddingVertical: 10 },
});
