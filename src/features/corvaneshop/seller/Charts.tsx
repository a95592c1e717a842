// Only this module may import the chart library, so that it loads when a chart is first shown.
import { StyleSheet } from 'react-native';
import { BarChart, PieChart } from 'react-native-gifted-charts';
import { Colors } from '@/core/colors';
import { isReducedMotion } from '@/platform/reducedMotion';

const months = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

type BarsProps = {
  /** Each series needs a value for every month. */
  series: { color: string; figures: number[] }[];
  width: number;
  height: number;
  monthsInView: number;
  horizontal?: boolean;
};

const bar = 10;
const gap = 4;
const margin = 34;
const step = 50;

export function Bars({ series, width, height, monthsInView, horizontal }: BarsProps) {
  const plot = { width: width - margin - (horizontal ? 20 : 0), height: height - margin - 10 };
  const group = series.length * (bar + gap) - gap;
  const between = (horizontal ? plot.height : plot.width) / monthsInView - group;
  const sections = Math.ceil(Math.max(...series.flatMap(({ figures }) => figures)) / step);
  const data = months.flatMap((label, month) =>
    series.map(({ color, figures }, index) => ({
      value: figures[month],
      frontColor: color,
      spacing: index < series.length - 1 ? gap : between,
      ...(index === 0 && { label, labelWidth: group }),
    })),
  );
  return (
    <BarChart
      data={data}
      horizontal={horizontal}
      disableScroll={horizontal}
      disablePress
      isAnimated={horizontal && !isReducedMotion()}
      nestedScrollEnabled
      {...plot}
      // Move horizontal charts into place: the library draws them by rotating vertical ones.
      shiftX={-20}
      shiftY={-46}
      barWidth={bar}
      barBorderRadius={3}
      initialSpacing={between / 2}
      endSpacing={0}
      maxValue={sections * step}
      noOfSections={sections}
      rulesType="solid"
      rulesColor={Colors.bg5}
      xAxisThickness={0}
      yAxisThickness={0}
      yAxisLabelWidth={margin}
      xAxisLabelTextStyle={styles.label}
      yAxisTextStyle={styles.label}
    />
  );
}

export function Ring({ slices }: { slices: { share: number; color: string }[] }) {
  const data = slices.map(({ share, color }) => ({ value: share, color }));
  return <PieChart donut data={data} radius={60} innerRadius={36} />;
}

const styles = StyleSheet.create({
  label: { fontFamily: 'Poppins', fontSize: 11, color: Colors.gray05 },
});
