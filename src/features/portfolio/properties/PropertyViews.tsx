import { StyleSheet, View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ImageViewer } from '@/components/dialogs/ImageViewer';
import { Page } from '@/components/page/Page';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { addressOf, PropertyPicture } from './PropertyPicture';
import type { PropertyImage, PropertyStory } from './records';

export function ViewImages({ images = [] }: { images?: PropertyImage[] }) {
  const { goBack } = useStackNavigation();
  return (
    <View style={styles.dark}>
      <ImageViewer visible images={images.map(addressOf)} onClose={goBack} />
    </View>
  );
}

/** The same picture for all stories, which have none of their own. */
const storyImage = { img: 'pp_1_1727666929.png' };

export function PropertyStories({ propertyStories = [] }: { propertyStories?: PropertyStory[] }) {
  const { goBack } = useStackNavigation();
  return (
    <Page
      onBack={goBack}
      top={
        <Txt role="heading" size="heading" weight="medium" center>
          Property Update
        </Txt>
      }
    >
      {propertyStories.map(({ datetime, title, story }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: stories have no id
        <View key={index} style={styles.story}>
          <PropertyPicture image={storyImage} height={200} />
          {datetime ? (
            <SideBySide>
              <View style={styles.rule} />
              <Txt size="small" color="text13">
                as of {datetime}
              </Txt>
              <View style={styles.rule} />
            </SideBySide>
          ) : null}
          {title ? (
            <Txt size="lead" weight="semibold" color="text12">
              {title}
            </Txt>
          ) : null}
          <Txt color="text9">{story}</Txt>
        </View>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: Colors.black },
  story: { gap: 10, paddingBottom: 8 },
  rule: { flex: 1, height: 1, backgroundColor: Colors.border4 },
});
