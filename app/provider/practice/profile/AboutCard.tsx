import { useState } from 'react';
import { LayoutAnimation, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../../ui/theme';
import { Section } from './cards';

const LINE = 21;
const moving = LayoutAnimation.create(100, 'easeInEaseOut', 'opacity');

/** What the expert writes of the work: four lines, and the rest on request. */
export function AboutCard({ text = '' }: { text?: string }) {
  const { fontScale } = useWindowDimensions();
  const [isWhole, setWhole] = useState(false);
  const [height, setHeight] = useState(0);
  const short = 4 * LINE * fontScale;
  const toggle = () => {
    LayoutAnimation.configureNext(moving);
    setWhole(!isWhole);
  };
  return (
    <Section title="About">
      <View style={[styles.window, !isWhole && { maxHeight: short }]}>
        <DefaultText
          size={14}
          color={COLORS.textColorMid}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={styles.text}
        >
          {text}
        </DefaultText>
      </View>
      {/* A rounded line more or less hides nothing. */}
      {height > short + 2 && (
        <Press
          accessibilityLabel={isWhole ? 'less about the expert' : 'more about the expert'}
          aria-expanded={isWhole}
          onPress={toggle}
          style={styles.link}
        >
          <BoldText size={14} color={COLORS.blueDark}>
            {isWhole ? 'less' : 'more'}
          </BoldText>
        </Press>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  // Keeps its height in a window that is lower.
  text: { lineHeight: LINE, flexShrink: 0 },
  // Its touch area reaches beyond the word, which stands close to the text.
  link: {
    minWidth: TOUCH,
    minHeight: TOUCH,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    marginVertical: -SPACE.sm,
  },
});
