/*
 * Lays out a catalogue of the icons, each at three sizes with its name below, followed by the
 * pictures for providers drawn from their SVG texts. It adds the two Google icons by hand, because
 * the index does not export them.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { Sample } from '../kit/Sample';
import { DefaultText } from '../ui/text';
import { COLORS, PALETTE, SPACE } from '../ui/theme';
import { GoogleFit, GoogleIconSVG } from './google';
import type { IconParams } from './icon';
import * as Icons from './index';

/**
 * Kept apart from the components, since it holds SVG texts that only `SvgXml` can draw.
 */
const { GrowSvgCode, ...collection } = Icons;
const icons: Record<string, ComponentType<IconParams>> = {
  ...collection,
  GoogleIconSVG,
  GoogleFit,
};

/** Tab bar, tile and illustration: the sizes at which screens show most icons. */
const SIZES = [20, 35, 70];

/**
 * All icons get the same colour, so one that shows other colours has paints of its own. One that
 * looks equal three times ignores the size, as `ProfileMan` does.
 */
export function IconKit() {
  return (
    <>
      <View style={styles.grid}>
        {Object.entries(icons).map(([name, Icon]) => (
          <View key={name} style={styles.cell}>
            <View style={styles.sizes}>
              {SIZES.map((size) => (
                <Icon key={size} size={size} color={COLORS.blueDark} />
              ))}
            </View>
            <DefaultText size={11} color={PALETTE.gray[500]}>
              {name}
            </DefaultText>
          </View>
        ))}
      </View>
      {GrowSvgCode.map((code, index) => (
        <Sample key={code} name={`GrowSvgCode ${index}`}>
          <SvgXml xml={code} />
        </Sample>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm, padding: SPACE.sm },
  // Tinted, so that white parts show.
  cell: {
    flexGrow: 1,
    alignItems: 'center',
    padding: SPACE.sm,
    gap: SPACE.xs,
    backgroundColor: '#EAF1FB',
  },
  sizes: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
});
