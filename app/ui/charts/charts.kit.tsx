/*
 * Shows the charts with made-up data that cover the cases worth looking at: gaps, zeros, stacks,
 * limits, several series, no values at all, and a thousand points. The data are constants or come
 * from a formula, so a sample looks the same each time. Two samples hold state, to show a chart
 * whose view or whose values change.
 */
import { useMemo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Sample } from '../../kit/Sample';
import { DefaultText } from '../text';
import { COLORS, PALETTE } from '../theme';
import { Chart } from './Chart';
import { Bar, Line } from './LineAndBar';
import { type ChartPoint, dataConfig, limitLine } from './settings';

const week = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];
/**
 * The zero tests a bar without height.
 */
const steps = [4200, 7400, 6100, 9800, 3000, 0, 5200];
/**
 * The null leaves a gap on Wednesday. 22 lies above the upper limit of 20 drawn in the sample.
 */
const scores = [12, 15, 11, null, 18, 22, 19];
/**
 * Five weeks of names, one for each point in `Weeks`; the three-series sample uses the first 21.
 */
const days = Array.from({ length: 35 }, (_, n) => week[n % 7] as string);
/**
 * The index becomes x, so labels given as an array line up with the points. A y may be a number,
 * null for a gap, or an array for a stack.
 */
const points = (values: readonly ChartPoint['y'][]) => values.map((y, x) => ({ x, y }));
/**
 * Stays between 0.3 and 1.7 times `height`, so the values never fall below zero. `wave(35, 80)`
 * starts at 80 * 1.2 = 96.
 */
const wave = (length: number, height: number) =>
  Array.from({ length }, (_, n) => height * (1 + 0.5 * Math.sin(n / 3) + 0.2 * Math.cos(n * 1.7)));

/**
 * `Line` and `Bar` take this as their style. `Chart` accepts none and fills its parent, so it is
 * wrapped in a view of this height.
 */
const box = { height: 200 };

/**
 * Used twice in the stacked sample: as the legend, and for the colours of the stack. The order
 * here must follow the order of the parts within a bar.
 */
const entries = [
  { label: 'Automatic', color: COLORS.blueDark },
  { label: 'Manual', color: COLORS.blueLight },
];

function Weeks() {
  // The half keeps points off the edges: 27.5 to 34.5 shows x from 28 to 34, the last seven of 35.
  // Steps of 7 lead down to -0.5, which shows 0 to 6, and there "Earlier" is disabled.
  const [first, setFirst] = useState(27.5);
  // Built once, so that paging changes the viewport but not the data sets, and what the chart
  // memoizes by them is kept.
  const data = useMemo(() => {
    const marker = { shape: 'square', radius: 3 } as const;
    // Gaps fall at 4, 13, 22 and 31. `value && value + 40` below passes the null on, so both lines
    // break at the same x.
    const values = wave(35, 80).map((value, n) => (n % 9 === 4 ? null : Math.round(value)));
    return {
      dataSets: [
        {
          label: 'Systolic',
          values: points(values.map((value) => value && value + 40)),
          config: { color: 'blue', lineWidth: 1.6, marker, highlight: true },
        },
        {
          label: 'Diastolic',
          values: points(values),
          config: { color: 'red', lineWidth: 1.6, marker, highlight: true },
        },
      ],
    };
  }, []);
  return (
    <>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <Pressable disabled={first < 0} onPress={() => setFirst(first - 7)}>
          <DefaultText>Earlier</DefaultText>
        </Pressable>
        <Pressable disabled={first >= 27.5} onPress={() => setFirst(first + 7)}>
          <DefaultText>Later</DefaultText>
        </Pressable>
      </View>
      <Line
        style={box}
        data={data}
        viewport={[first, first + 7]}
        xAxis={{ valueFormatter: days, textSize: 12 }}
        yAxis={{ left: { axisMinimum: 0, axisMaximum: 180 } }}
        legend={{ enabled: true }}
      />
    </>
  );
}

function Week() {
  const [isLast, setLast] = useState(false);
  // `toReversed` makes a copy. Reversing in place would alter `steps`, which the stacked sample
  // reads too.
  const values = isLast ? steps.toReversed() : steps;
  return (
    <>
      <View style={box}>
        <Chart values={values} valueLabels={week} label="Steps" />
      </View>
      <Pressable accessibilityRole="button" onPress={() => setLast(!isLast)}>
        <DefaultText>Other values</DefaultText>
      </Pressable>
    </>
  );
}

/**
 * In the stacked sample `n % 3 === 1` gives Monday and Thursday a second part, such as 7400 with
 * 2500 on top. The magnified one has 21 points from 0 to 20, so `xValue: 10` is the middle one.
 */
export function ChartKit() {
  return (
    <>
      <Sample name="Week: chart: a week">
        <Week />
      </Sample>
      <Sample name="Chart: a month">
        <View style={box}>
          <Chart
            values={wave(31, 5000)}
            valueLabels={Array.from({ length: 31 }, (_, n) => String(n + 1))}
            barWidth={0.8}
          />
        </View>
      </Sample>
      <Sample name="Chart: no values">
        <View style={box}>
          <Chart values={[]} valueLabels={[]} />
        </View>
      </Sample>
      <Sample name="Line: scores within their band">
        <Line
          style={box}
          data={{ dataSets: [{ label: '', values: points(scores), config: dataConfig.line }] }}
          xAxis={{ valueFormatter: week.map((_, n) => `${n + 4}th Mar`) }}
          yAxis={{
            left: {
              limitLines: [
                { ...limitLine, limit: 20, label: '20', lineColor: PALETTE.red[600], lineWidth: 2 },
                {
                  ...limitLine,
                  limit: 10,
                  label: '10',
                  lineColor: PALETTE.green[700],
                  lineWidth: 2,
                },
              ],
            },
          }}
          chartDescription={{ text: 'Calmness' }}
        />
      </Sample>
      <Sample name="Bar: stacked, with a legend">
        <Bar
          style={box}
          data={{
            dataSets: [
              {
                label: 'Steps',
                values: points(steps.map((value, n) => (n % 3 === 1 ? [value, 2500] : [value]))),
                config: { ...dataConfig.bar, colors: entries.map(({ color }) => color) },
              },
            ],
          }}
          xAxis={{ valueFormatter: week.map((_, n) => `${n + 4}th Mar`), labelCount: 5 }}
          legend={{ enabled: true, entries }}
        />
      </Sample>
      <Sample name="Bar: three series, opened magnified">
        <Bar
          style={box}
          data={{
            dataSets: [
              { label: 'Before meal', color: COLORS.skyBlue, height: 5 },
              { label: 'After meal', color: COLORS.navyBlue, height: 8 },
              { label: 'Fasting', color: '#DA1E2E', height: 4 },
            ].map(({ label, color, height }) => ({
              label,
              values: points(wave(21, height)),
              config: { color, highlight: true },
            })),
          }}
          xAxis={{ valueFormatter: days }}
          legend={{ enabled: true }}
          zoom={{ scaleX: 3, xValue: 10 }}
        />
      </Sample>
      <Sample name="Weeks: line: 35 days, a week at a time">
        <Weeks />
      </Sample>
      <Sample name="Line: a thousand points">
        <Line
          style={box}
          data={{
            dataSets: [{ label: '', values: points(wave(1000, 50)), config: dataConfig.line }],
          }}
          xAxis={{ valueFormatter: String }}
        />
      </Sample>
    </>
  );
}
