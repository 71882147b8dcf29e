import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import { FormButton } from '../../ui/FormButton';
import { BoldText, DefaultText, ItalicText } from '../../ui/text';
import { COLORS } from '../../ui/theme';
import { openLink } from '../openLink';
import { splitLinks, withScheme } from '../room/bubbles/LinkifiedText';
import { type MarkupNode, wordsOf } from './markup';

interface Props {
  node: MarkupNode;
  /** The look of a whole line. */
  style?: StyleProp<TextStyle>;
  /** An address that stands in a link leads where that one does. */
  isInLink?: boolean;
}

/** Draws a line of marked-up text, or a part of one. */
export function AIMessageRenderer({ node, style, isInLink = false }: Props) {
  const { type, data, children = [] } = node;
  const look = type === 'link' ? [style, styles.link] : style;
  const inner = children.map((child, index) => (
    <AIMessageRenderer
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
      key={index}
      node={child}
      style={look}
      isInLink={isInLink || type === 'link'}
    />
  ));
  switch (type) {
    case 'view':
      return (
        <DefaultText selectable size={14} style={style}>
          {inner}
        </DefaultText>
      );
    case 'text':
      if (isInLink) return data?.text;
      // Few who paste an address mark it as one.
      return splitLinks(data?.text ?? '').map((piece, index) =>
        piece.isLink ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text never move
          <Link key={index} address={withScheme(piece.text)} style={style}>
            {piece.text}
          </Link>
        ) : (
          piece.text
        ),
      );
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
        <Link address={address} style={style}>
          {inner}
        </Link>
      );
    }
    case 'button':
      return <FormButton label={wordsOf(node)} onPress={() => void openAddress(data?.link)} />;
    default:
      return <Fragment>{inner}</Fragment>;
  }
}

interface LinkProps {
  address: string;
  style: StyleProp<TextStyle>;
  children: ReactNode;
}
const Link = ({ address, style, children }: LinkProps) => (
  <DefaultText
    accessibilityRole="link"
    onPress={() => void openLink(address)}
    // Holding it must not open the page.
    onLongPress={() => {}}
    style={[style, styles.link]}
  >
    {children}
  </DefaultText>
);

const styles = StyleSheet.create({
  link: { color: COLORS.blueDark, textDecorationLine: 'underline' },
});
