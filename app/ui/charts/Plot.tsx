/*
 * Lays out and draws the axes, the grid, the series and the marker of a tapped point. The steps
 * build on each other: the height gives the number of ticks, the ticks the range of y, that the
 * frame, the frame's width the visible range of x, and both together the scales that place
 * everything. The shapes are drawn from animated values, while texts and marker use the real ones.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Svg, { Line, Rect } from 'react-native-svg';
import { plainValue } from '../../core/numbers';
import { COLORS, FILL } from '../theme';
import { type Frame, frameOf, type Scales, scalesOf, tickCount } from './frame';
import { Marker } from './Marker';
import { type ChartKind, nearestX, pointsWithin, rangeOfX, rangeOfY } from './plot';
import { Reveal } from './Reveal';
import { Series } from './Series';
import type { ChartSettings, DataSet, withDefaults, YAxis } from './settings';
import { labelOf } from './summary';
import { LimitTexts, ValueTexts, XTexts, YTexts } from './Texts';
import { useChartView } from './useChartView';
import { useSprungBars } from './useSprungBars';

/**
 * `xAxis` and `animation` are taken out of the raw settings because their versions with defaults
 * filled in replace them.
 */
type Props = Omit<ChartSettings, 'xAxis' | 'animation'> &
  Omit<ReturnType<typeof withDefaults>, 'legend'> & {
    kind: ChartKind;
    size: { width: number; height: number };
  };

/** The axes, and what lies between them. */
export function Plot({ kind, size, data, xAxis, left, right, animation, ...settings }: Props) {
  const { valueFormatter = plainValue, viewport, zoom } = settings;
  const { fontScale } = useWindowDimensions();
  const full = useMemo(() => rangeOfX(data.dataSets, kind), [data.dataSets, kind]);
  // Reckoned from all data rather than from what is in view, so the y axis stands still while the
  // user scrolls.
  const values = rangeOfY(data.dataSets, kind, left, tickCount(size.height));
  const frame = frameOf(size, values, { xAxis, left, right }, data.dataSets, fontScale);

  // Holds an x and not an index, so that it stays meaningful when the data change.
  const [marked, setMarked] = useState<number | null>(null);
  // One data set with `highlight` is enough to make the chart tappable; without any, no tap
  // handler is passed.
  const canMark = data.dataSets.some(({ config }) => config.highlight);
  const { view, gesture } = useChartView({
    full,
    viewport,
    zoom,
    width: frame.width,
    pinch: settings.pinchZoom ?? true,
    doubleTap: settings.doubleTapToZoomEnabled ?? true,
    onTap: canMark
      ? (place) => {
          // `view` and `scales` get their values after this function is created, so it must not be
          // called during the render, only by a later tap.
          const tapped = nearestX(data.dataSets, view, scales.valueAt(place));
          // A second tap on the marked point removes the mark.
          setMarked(tapped === marked ? null : tapped);
        }
      : undefined,
  });
  const scales = scalesOf(kind, frame, view, values, settings);
  const inView = (sets: readonly DataSet[]) =>
    sets.map((set) => ({ ...set, values: pointsWithin(set.values, view) }));
  // Cutting to the view here keeps the work for texts and shapes down to the visible points.
  const dataSets = inView(data.dataSets);
  // The hook gets the full sets and the cut comes after, so scrolling does not change what it is
  // given.
  const drawn = inView(useSprungBars(data.dataSets, kind === 'bar'));
  // The point may have gone with its data, or out of view.
  const mark = marked === null ? null : nearestX(data.dataSets, view, marked);
  // `nearestX` may answer with a neighbour: if 12 was marked and is gone, it may give 11, and no
  // marker shows. `marked` itself stays, so the marker returns when its point does.
  const isMarked = mark !== null && mark === marked;
  const places = { frame, scales };

  return (
    <>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <View
          collapsable={false}
          style={[styles.plot, { left: frame.left, width: frame.width, height: frame.bottom + 8 }]}
        >
          <Background {...places} {...{ kind, axis: left }} mark={isMarked ? mark : null} />
          <Reveal width={frame.width} height={frame.bottom} {...animation}>
            <Series {...places} kind={kind} dataSets={drawn} />
            <ValueTexts {...places} {...{ kind, dataSets, valueFormatter }} />
          </Reveal>
          {isMarked && (
            <Marker
              {...places}
              {...{ dataSets, valueFormatter }}
              at={mark}
              reach={kind === 'bar' ? scales.step / 2 + 4 : 12}
              title={labelOf(xAxis.valueFormatter, mark)}
            />
          )}
        </View>
      </GestureDetector>
      <YTexts {...places} axis={left} side="left" />
      <YTexts {...places} axis={right} side="right" />
      <LimitTexts {...places} axis={left} />
      <XTexts
        {...places}
        {...{ view, dataSets }}
        axis={xAxis}
        start={Math.ceil(full[0])}
        chartWidth={size.width}
      />
    </>
  );
}

interface BackgroundProps {
  kind: ChartKind;
  /**
   * The left axis: its grid and limit lines are the ones drawn, also when its numbers are switched
   * off.
   */
  axis: YAxis;
  frame: Frame;
  scales: Scales;
  /** The x that the user tapped. */
  mark: number | null;
}

/** The grid, the limits, and the tapped place. */
const Background = ({ kind, axis, frame, scales: { x, y, step }, mark }: BackgroundProps) => {
  // Behind a bar the mark is a faint band one step wide; on a line chart it is a thin upright
  // line. Both are centred on the marked x.
  const markWidth = kind === 'bar' ? step : 1;
  // Both ends share one y, which makes a level line over the full width. Ticks and limits use it
  // alike.
  const across = (value: number) => ({ x1: 0, x2: frame.width, y1: y(value), y2: y(value) });
  return (
    <View style={styles.background}>
      <Svg width={frame.width} height={frame.bottom + 8}>
        {frame.ticks.map((tick, index) => (
          <Line
            key={tick}
            {...across(tick)}
            stroke={index === 0 ? COLORS.grey : axis.gridColor}
            strokeDasharray={index === 0 ? undefined : [...axis.gridDash]}
          />
        ))}
        {mark !== null && (
          <Rect
            x={x(mark) - markWidth / 2}
            y={frame.top}
            width={markWidth}
            height={frame.bottom - frame.top}
            fill={COLORS.blueDark}
            fillOpacity={kind === 'bar' ? 0.08 : 0.5}
          />
        )}
        {axis.limitLines.map(({ limit, lineColor, lineWidth, dash, dashPhase }) => (
          <Line
            key={`${limit} ${lineColor}`}
            {...across(limit)}
            stroke={lineColor}
            strokeWidth={lineWidth}
            strokeDasharray={[...dash]}
            strokeDashoffset={dashPhase}
          />
        ))}
      </Svg>
    </View>
  );
};

/**
 * `overflow` cuts off shapes dragged past the sides. The view is 8 higher than `frame.bottom`, so
 * that what hangs over the base line is not cut.
 */
const styles = StyleSheet.create({
  plot: { position: 'absolute', top: 0, overflow: 'hidden' },
  background: { ...FILL, pointerEvents: 'none' },
});
