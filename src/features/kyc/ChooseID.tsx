import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { StepDots } from '@/components/basics/StepDots';
import { Txt } from '@/components/basics/Txt';
import { Page } from '@/components/page/Page';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { addToApplication, selectIdTypes } from './requests';

export function ChooseID() {
  const { navigate, goBack } = useStackNavigation<'KYCNavigator'>();
  const idTypes = useSelector(selectIdTypes);

  function choose(idName: string) {
    addToApplication({ idName });
    navigate('UploadPicture');
  }

  return (
    <Page onBack={goBack} top={<StepDots step={0} of={3} />}>
      <View>
        <Txt role="heading" size={26} weight="bold" color="text12" center>
          Choose your ID
        </Txt>
        <Txt center color="text13">
          Make sure your ID is VALID and{'\n'}NOT Expired.
        </Txt>
      </View>
      <View style={styles.box}>
        {idTypes.map(({ id, name }, index) => (
          <Pressable
            key={id}
            role="button"
            onPress={() => choose(name)}
            style={({ pressed }) => [
              styles.row,
              index > 0 && styles.line,
              pressed && styles.pressed,
            ]}
          >
            <Txt weight="medium" style={styles.name}>
              {name}
            </Txt>
            <Picture name="chevron-right" size={18} tint={Colors.text14} />
          </Pressable>
        ))}
        <View style={styles.tag}>
          <Txt size="small" weight="semibold" color="text12">
            Recommended IDs
          </Txt>
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  box: {
    marginTop: 8,
    paddingTop: 16,
    paddingBottom: 4,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderRadius: 16,
    borderColor: Colors.colorPrimary,
  },
  tag: {
    position: 'absolute',
    top: -14,
    left: 16,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Colors.colorPrimary,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 50 },
  line: { borderTopWidth: 1, borderTopColor: Colors.border1 },
  pressed: { opacity: 0.6 },
  name: { flex: 1 },
});
