import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '../../../core/links/openAddress';
import { share } from '../../../core/platform/share';
import { LinkRow } from '../../../ui/LinkRow';
import { Press } from '../../../ui/Press';
import { ToolButton } from '../../../ui/ToolButton';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { Section } from './cards';
import { waysToShare } from './listing';

/** The address of the public profile, and the ways to spread it. */
export const ShareCard = ({ link = '' }: { link?: string }) => (
  <Section title="Share profile">
    <Press
      accessibilityLabel="Share the link"
      onPress={link ? () => void share(link, link).catch(() => {}) : undefined}
    >
      <LinkRow link={link.replace('https://', '')} />
    </Press>
    <View style={styles.ways}>
      {waysToShare(link).map(({ icon, name, address }) => (
        <ToolButton
          key={name}
          label={`Share by ${name}`}
          onPress={() => void openAddress(address)}
          style={styles.way}
        >
          <Feather name={icon} size={20} color={COLORS.blueDark} />
        </ToolButton>
      ))}
    </View>
  </Section>
);

const styles = StyleSheet.create({
  ways: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.lg, paddingTop: SPACE.xs },
  way: { borderRadius: RADIUS.pill, backgroundColor: PALETTE.blue[50] },
});
