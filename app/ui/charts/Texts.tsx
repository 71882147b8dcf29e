import { plainValue } from '../../core/numbers';
import { ChartText, textWidth } from './ChartText';
import type { Frame, Scales } from './frame';
import { barPlace, type ChartKind, labelledX, type Range, totalOf } from './plot';
import type { DataSet, XAxis, YAxis } from './settings';
import { labelOf } from './summary';

interface Place {
  frame: Frame;
  scales: Scales;
}

/** Widths are estimates: a wider text must not lose its end. */
const SPARE = 8;

/** The numbers beside a y axis. */
export const YTexts = ({
  axis,
  side,
  frame,
  scales,
}: Place & { axis: YAxis; side: 'left' | 'right' }) =>
  axis.enabled &&
  frame.ticks.map((tick) => (
    <ChartText
      key={tick}
      size={axis.textSize}
      color={axis.textColor}
      fontFamily={axis.fontFamily}
      style={{
        [side]: -SPARE,
        width: frame.tickWidth + SPARE,
        textAlign: side === 'left' ? 'right' : 'left',
        top: scales.y(tick) - axis.textSize * frame.scale * 0.75,
      }}
    >
      {plainValue(tick)}
    </ChartText>
  ));

/** What the limit lines stand for, at their ends. */
export const LimitTexts = ({ axis, frame, scales }: Place & { axis: YAxis }) =>
  axis.limitLines.map(({ limit, label, lineColor }) => (
    <ChartText
      key={`${limit} ${lineColor}`}
      size={axis.textSize}
      color={lineColor}
      fontFamily={axis.fontFamily}
      style={{
        left: frame.left + frame.width + 4,
        top: scales.y(limit) - axis.textSize * frame.scale * 0.75,
      }}
    >
      {label}
    </ChartText>
  ));

type XProps = Place & {
  axis: XAxis;
  view: Range;
  start: number;
  dataSets: readonly DataSet[];
  chartWidth: number;
};

/** The labels under the x axis; the first and the last stay inside the chart. */
export function XTexts({ axis, view, start, dataSets, chartWidth, frame, scales }: XProps) {
  const { valueFormatter, textSize, granularity, labelCount, wordWrapEnabled } = axis;
  if (!valueFormatter) return null;
  // Broken here: a text that just finds room on one line would run into its neighbours.
  const textOf = (x: number) =>
    wordWrapEnabled ? labelOf(valueFormatter, x).replace(' ', '\n') : labelOf(valueFormatter, x);
  const widthOf = (x: number) =>
    Math.max(
      ...textOf(x)
        .split('\n')
        .map((line) => textWidth(line, textSize * frame.scale)),
    ) + 4;
  const labelWidth = Math.max(
    textSize,
    ...dataSets.flatMap(({ values }) => values.map(({ x }) => widthOf(x))),
  );
  let end = Number.NEGATIVE_INFINITY;
  return labelledX(view, start, {
    room: scales.step * (view[1] - view[0]),
    labelWidth,
    granularity,
    labelCount,
  }).map((x) => {
    const width = wordWrapEnabled ? labelWidth : widthOf(x);
    const left = Math.min(chartWidth - width + 4, frame.left + scales.x(x) - width / 2);
    // The last one, kept inside the chart, can come to lie on its neighbour.
    if (left < end) return null;
    end = left + width - 4;
    return (
      <ChartText
        key={x}
        size={textSize}
        color={axis.textColor}
        fontFamily={axis.fontFamily}
        lines={wordWrapEnabled ? 2 : 1}
        style={{
          top: frame.bottom + axis.yOffset,
          left: Math.max(0, left) - SPARE,
          width: width + 2 * SPARE,
        }}
      >
        {textOf(x)}
      </ChartText>
    );
  });
}

type ValueProps = Place & {
  kind: ChartKind;
  dataSets: readonly DataSet[];
  valueFormatter: (value: number) => string;
};

/** The values at their points, if there is room for all of them. */
export const ValueTexts = ({ kind, dataSets, valueFormatter, frame, scales }: ValueProps) =>
  dataSets.map(({ label, values, config }, index) => {
    const { valueText, marker } = config;
    if (!valueText) return null;
    const size = valueText.size * frame.scale;
    const room = kind === 'bar' ? scales.step / dataSets.length : scales.step;
    // A thousand values need not be written to know that they have no room.
    if (values.length > 1 && room < textWidth('0', size)) return null;
    const texts = values.flatMap(({ x, y }) => {
      const value = totalOf(y);
      return value === null ? [] : [{ x, value, text: valueFormatter(value) }];
    });
    const width = Math.max(...texts.map(({ text }) => textWidth(text, size)), 0) + 2;
    const bar = barPlace(index, dataSets.length, scales.barWidth);
    if (texts.length > 1 && width > room) return null;
    const aside = kind === 'bar' ? bar.offset + bar.width / 2 : 0;
    const above = size * 1.5 + (kind === 'bar' ? 0 : (marker?.radius ?? 0));
    return texts.map(({ x, value, text }) => {
      const left = scales.x(x) + aside - width / 2;
      // While bars are dragged across the edge, "0" would be left of "5,000".
      if (kind === 'bar' && (left < 0 || left + width > frame.width)) return null;
      return (
        <ChartText
          key={`${label} ${x}`}
          size={valueText.size}
          color={valueText.color}
          style={{
            width,
            left,
            top: Math.max(0, scales.y(Math.max(value, kind === 'bar' ? 0 : value)) - above),
            // Readable across a line.
            textShadowColor: 'white',
            textShadowRadius: 3,
          }}
        >
          {text}
        </ChartText>
      );
    });
  });
