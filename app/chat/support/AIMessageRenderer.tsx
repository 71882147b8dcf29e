import { Fragment } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { openAddress } from '../../core/links/openAddress';
import { ButtonSolidSm } from '../../ui/buttons';
import { BoldText, DefaultText, ItalicText } from '../../ui/text';
import { openLink } from '../openLink';
import { withScheme } from '../room/bubbles/LinkifiedText';
import { type MarkupNode, wordsOf } from './markup';

interface Props {
  node: MarkupNode;
  /** The look of a whole line. */
  style?: StyleProp<TextStyle>;
}

/** Draws a line of marked-up text, or a part of one. */
export function AIMessageRenderer({ node, style }: Props) {
  const { type, data, children = [] } = node;
  const look = type === 'link' ? [style, styles.link] : style;
  const inner = children.map((child, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
    <AIMessageRenderer key={index} node={child} style={look} />
  ));
  switch (type) {
    case 'view':
      return (
        <DefaultText selectable size={14} style={style}>
          {inner}
        </DefaultText>
      );
    case 'text':
      return data?.text;
    case 'bold':
      return <BoldText style={style}>{inner}</BoldText>;
    case 'italic':
      return <ItalicText style={style}>{inner}</ItalicText>;
    case 'br':
      return '\n';
    case 'link': {
      const words = wordsOf(node).trim();
      const address = data?.link ?? (words.includes(':') ? words : withScheme(words));
      return (
        <DefaultText
          accessibilityRole="link"
          onPress={() => void openLink(address)}
          // Holding it must not open the page.
          onLongPress={() => {}}
          style={look}
        >
          {inner}
        </DefaultText>
      );
    }
    case 'button':
      return <ButtonSolidSm label={wordsOf(node)} onPress={() => void openAddress(data?.link)} />;
    default:
      return <Fragment>{inner}</Fragment>;
  }
}

const styles = StyleSheet.create({
  link: { color: COLORS.blueDark, textDecorationLine: 'underline' },
});
