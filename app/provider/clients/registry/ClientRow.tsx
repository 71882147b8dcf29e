/*
 * Draws one line of the client table and the heading that goes above it. The ids of the client
 * decide which buttons appear, and the tab decides whether the middle cell shows the invitation or
 * the status. Sending letters and reading the list again are handed in from the table and passed
 * on to those cells. Heading and rows take their widths from the same column styles, which keeps
 * them in line.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZevanorNewIcon } from '../../../icons/logos';
import { Press } from '../../../ui/Press';
import { showSnackbar } from '../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { type Invitations, OnboardingCell } from './OnboardingCell';
import type { Client, Tab } from './rows';
import { StatusCell } from './StatusCell';

interface Props {
  client: Client;
  tab: Tab;
  /**
   * One object shared by the rows of the table. It has to keep its identity between drawings, or
   * the memo below saves nothing.
   */
  invitations: Invitations;
  /**
   * Passed to the status cell, which runs it after a change has ended, whether that went well or
   * not.
   */
  onChanged: () => Promise<void>;
}

/**
 * The memo compares props by identity, so a row is drawn again when its client, the tab, the
 * invitations or the callback is a new object.
 */
export const ClientRow = memo(function ClientRow({ client, tab, invitations, onChanged }: Props) {
  const navigation = useNavigation();
  const { ehrClientId, user_id, room_id, serviceIds, isQuelmoClient } = client;
  const name = client.name || 'Unknown Client';
  // The details open with the first service. An empty list leaves this undefined, and then there
  // is nothing to open.
  const [service_id] = serviceIds;
  // Only whoever has an account and a service with this expert has a page to look at.
  const openDetails =
    isQuelmoClient && user_id && service_id
      ? () => navigation.navigate('UserDetails', { service_id, user_id })
      : undefined;
  // The chat button is shown for an account on the joined tab, with or without a room, so a
  // missing room is only told on the tap.
  const openChat = () =>
    room_id
      ? navigation.navigate('ChatBox', { room_id })
      : showSnackbar('No chat room found for this client');

  // Name and eye share openDetails. For a client with a user_id but an empty serviceIds, the eye
  // is shown disabled and a tap on the name has no handler. Without a user_id the eye is left out
  // altogether.
  return (
    <View style={styles.row}>
      <Press onPress={openDetails} style={[columns.client, styles.client]}>
        <DefaultText size={14} numberOfLines={2} style={styles.name}>
          {name}
        </DefaultText>
        {isQuelmoClient && (
          <View accessibilityRole="image" accessibilityLabel="Quelmo client" style={styles.mark}>
            <ZevanorNewIcon size={18} />
          </View>
        )}
      </Press>
      <View style={columns[tab]}>
        {tab === 'invited' ? (
          <OnboardingCell {...invitations} client={client} />
        ) : (
          <StatusCell client={client} onChanged={onChanged} />
        )}
      </View>
      <View style={columns.actions}>
        <View style={styles.actions}>
          {user_id ? (
            <Action
              icon="eye"
              label={`Details of ${name}`}
              disabled={!openDetails}
              onPress={openDetails}
            />
          ) : null}
          {user_id && tab === 'joined' ? (
            <Action icon="message-circle" label={`Chat with ${name}`} onPress={openChat} />
          ) : null}
          {ehrClientId ? (
            <Action
              icon="edit-2"
              label={`Edit ${name}`}
              onPress={() => navigation.navigate('EHRClientInfo', { clientId: ehrClientId })}
            />
          ) : null}
        </View>
      </View>
    </View>
  );
});

interface ActionProps {
  icon: ComponentProps<typeof Feather>['name'];
  label: string;
  disabled?: boolean;
  /**
   * May be undefined, as for the eye of a client whose details cannot be opened; disabled is set
   * along with it.
   */
  onPress?: () => void;
}
/**
 * Shows nothing but an icon, so the label is what a screen reader has to go by. It carries the
 * client's name to tell the same button in different rows apart.
 */
const Action = ({ icon, label, ...press }: ActionProps) => (
  <Press accessibilityRole="button" accessibilityLabel={label} {...press} style={styles.action}>
    <Feather name={icon} size={18} color={PALETTE.gray[600]} />
  </Press>
);

/**
 * Looks up columns[tab] just as the rows do, so each tab name has to be a key of that sheet.
 */
export const TableHead = ({ tab }: { tab: Tab }) => (
  <View style={[styles.row, styles.head]}>
    <Title text="Client" style={columns.client} />
    <Title text={tab === 'invited' ? 'Onboarding' : 'Status'} style={columns[tab]} />
    <Title text="Actions" style={[columns.actions, styles.last]} />
  </View>
);
const Title = ({
  text,
  style,
}: {
  text: string;
  style: ComponentProps<typeof BoldText>['style'];
}) => (
  <BoldText size={13} color={PALETTE.gray[600]} numberOfLines={1} style={style}>
    {text}
  </BoldText>
);

/**
 * Shares of the width that padding and gaps leave over. On the invited tab they add up to 1.6 +
 * 1.2 + 1 = 3.8, which gives the client about 42 percent; on the joined tab 1.6 of 3.6 is about 44
 * percent.
 */
const columns = StyleSheet.create({
  client: { flex: 1.6 },
  invited: { flex: 1.2 },
  joined: { flex: 1 },
  actions: { flex: 1 },
});

/**
 * The heading is row with head laid over it: it keeps the padding and gap that line up the columns
 * and replaces only height and background, so head must come second. An action starts out TOUCH
 * wide and may shrink when its column is narrow, while its height stays.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
  head: { minHeight: 40, backgroundColor: COLORS.lightBg },
  client: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  name: { flexShrink: 1 },
  // It fills only the upper left of its drawing, and would stand above the line.
  mark: { marginRight: -6, marginBottom: -6 },
  // Three buttons need the room beside their column, too, to be wide enough for a finger.
  actions: {
    flexDirection: 'row',
    justifyContent: 'flex-end',
    marginLeft: -SPACE.sm,
    marginRight: -SPACE.md,
  },
  last: { textAlign: 'right' },
  action: {
    flexBasis: TOUCH,
    flexShrink: 1,
    height: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
