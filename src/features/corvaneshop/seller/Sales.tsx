import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import { SpaceBetween } from '../ProductLine';
import { bestSellers } from './rules';

const Bars = lazyScreen(() => import('./Charts'), 'Bars');
const Ring = lazyScreen(() => import('./Charts'), 'Ring');

// The server sends no sales yet, so each chart says that its figures are samples.
const years = [
  {
    label: '2022',
    color: Colors.bg5,
    figures: [50, 40, 90, 65, 120, 150, 85, 10, 70, 100, 60, 130],
  },
  {
    label: '2023',
    color: Colors.colorPrimaryDark,
    figures: [30, 55, 70, 45, 80, 60, 10, 35, 50, 75, 40, 65],
  },
];

const sales = [100, 80, 70, 30, 25, 20, 20, 18, 16, 15, 14, 12, 12, 10, 10, 9, 8, 6, 5, 120].map(
  (sales, index) => ({ name: `Item ${String.fromCharCode(65 + index)}`, sales }),
);

const sliceColors = [
  Colors.colorPrimaryDark,
  Colors.blue1,
  Colors.purple,
  Colors.green03,
  Colors.bg5,
];
const slices = bestSellers(sales).map((slice, index) => ({ ...slice, color: sliceColors[index] }));

export function MonthlySales() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const link = (
    <Txt
      role="link"
      size={13}
      color="blue1"
      onPress={() => navigate('SalesReport', { navigator: 'NewProduct' })}
    >
      View All
    </Txt>
  );
  return (
    <Sample title="Monthly Sales Report" link={link}>
      <Years height={190} monthsInView={6.5} />
    </Sample>
  );
}

export function SalesReport() {
  return (
    <ScreenLayout white noAnimation>
      <Sample title="Monthly Statistics">
        <Years horizontal height={480} monthsInView={12} />
      </Sample>
      <Sample title="Most Selling Products">
        <SideBySide gap={24}>
          <View style={styles.ring}>
            <Ring slices={slices} />
          </View>
          <Txt style={styles.caption}>Most Selling Product as of June 2023</Txt>
        </SideBySide>
        <Legend entries={slices} />
      </Sample>
    </ScreenLayout>
  );
}

function Sample({ title, link, children }: PropsWithChildren<{ title: string; link?: ReactNode }>) {
  return (
    <View style={styles.sample}>
      <View>
        <SpaceBetween>
          <Txt role="heading" size="heading" weight="medium" color="text12">
            {title}
          </Txt>
          {link}
        </SpaceBetween>
        <Txt size="small" color="text13">
          Sample figures
        </Txt>
      </View>
      {children}
    </View>
  );
}

/** Shows the chart, and keeps its space free while the chart library loads. */
function Years(chart: { height: number; monthsInView: number; horizontal?: boolean }) {
  const [width, setWidth] = useState(0);
  return (
    <>
      <View
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.chart, { height: chart.height }]}
      >
        {width > 0 ? <Bars {...chart} series={years} width={width} /> : null}
      </View>
      <Legend entries={years} isHorizontal />
    </>
  );
}

function Legend({
  entries,
  isHorizontal,
}: {
  entries: { label: string; color: string }[];
  isHorizontal?: boolean;
}) {
  return (
    <View style={isHorizontal ? styles.line : styles.column}>
      {entries.map(({ label, color }) => (
        <SideBySide key={label} gap={8}>
          <View style={[styles.mark, { backgroundColor: color }]} />
          <Txt size={13}>{label}</Txt>
        </SideBySide>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: 12 },
  chart: { overflow: 'hidden' },
  ring: { width: 120, height: 120 },
  caption: { flex: 1 },
  line: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
  column: { gap: 6 },
  mark: { width: 10, height: 10, borderRadius: 2 },
});
