/*
 * Explains the icons of the client list in a side panel, in three sections for client type,
 * invitation and actions. The last two are drawn from the tables below, so a new entry there is a
 * new line on the screen. The first is written out, because its sign is a component of its own and
 * not a Feather icon. Opening and closing are left to the owner.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZevanorNewIcon } from '../../../icons/logos';
import { FormButton } from '../../../ui/FormButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, type Hue, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import { SidePanel } from './SidePanel';

/**
 * Taken from the props of Feather, so a misspelt icon name in the tables does not compile.
 */
type IconName = ComponentProps<typeof Feather>['name'];

/**
 * Each entry holds icon, hue and text. The hue picks two shades of the palette: 'green' gives a
 * ground of green[100] under an icon of green[600]. The icon is also the React key, so it may
 * stand only once in the table.
 */
const INVITATIONS: [IconName, Hue, string][] = [
  ['check-circle', 'green', 'Joined – client accepted the invite and completed onboarding.'],
  ['mail', 'yellow', 'Invite Sent – invitation email has been sent but not accepted.'],
  ['clock', 'orange', 'Expired – invitation link is no longer valid.'],
  ['x-circle', 'red', 'Rejected – client explicitly rejected the invite.'],
];
/**
 * These are the icons on the buttons of a client row, typed out again here, so a change there has
 * to be made here too.
 */
const ACTIONS: [IconName, string][] = [
  ['eye', "View client's Quelmo profile and details."],
  ['message-circle', 'Open chat with the client.'],
  ['edit-2', 'Open client profile for editing.'],
];

/** What the small signs of the registry stand for. */
export const IconInfoModal = (panel: { isOpen: boolean; onClose: () => void }) => (
  <SidePanel {...panel} title="Icon Information">
    <Section title="Client Type">
      <Line text="Quelmo Client – linked to an existing Quelmo account.">
        <View style={styles.sign}>
          <ZevanorNewIcon size={25} />
        </View>
      </Line>
    </Section>
    <Section title="Invitation Status">
      {INVITATIONS.map(([icon, hue, text]) => (
        <Line key={icon} text={text}>
          <View style={[styles.sign, { backgroundColor: PALETTE[hue][100] }]}>
            <Feather name={icon} size={16} color={PALETTE[hue][600]} />
          </View>
        </Line>
      ))}
    </Section>
    <Section title="Actions">
      {ACTIONS.map(([icon, text]) => (
        <Line key={icon} text={text}>
          <View style={[styles.sign, styles.bubble]}>
            <Feather name={icon} size={16} color={PALETTE.gray[600]} />
          </View>
        </Line>
      ))}
    </Section>
    <FormButton label="Close" onPress={panel.onClose} />
  </SidePanel>
);

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <BoldText size={14} color={PALETTE.gray[600]}>
      {title}
    </BoldText>
    {children}
  </View>
);

/**
 * The sign comes in as children, and the text takes the rest of the width and wraps beside it.
 */
const Line = ({ text, children }: { text: string; children: ReactNode }) => (
  <View style={styles.line}>
    {children}
    <DefaultText size={13} style={styles.text}>
      {text}
    </DefaultText>
  </View>
);

/**
 * Every sign fills 32 by 32, whether its icon is 16 or 25 in size, so all texts begin at the same
 * distance from the edge. bubble is laid over sign and only changes its corners and adds a ground.
 */
const styles = StyleSheet.create({
  section: { gap: SPACE.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  sign: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
  },
  bubble: { borderRadius: RADIUS.pill, backgroundColor: COLORS.lightGrey },
  text: { flex: 1 },
});
