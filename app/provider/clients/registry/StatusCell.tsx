/*
 * Shows a client's status, as plain text or as a menu when it may be changed. A pick is sent to
 * the server, and the list is read again whatever the outcome. The cell keeps no status of its
 * own: the new one arrives with the client from that reading.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet } from 'react-native';
import { Menu, MenuOption } from '../../../ui/Menu';
import { Press } from '../../../ui/Press';
import { showSnackbar } from '../../../ui/snackbar';
import { DefaultText } from '../../../ui/text';
import { SPACE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { type ClientStatus, updateClientStatus } from '../api';
import { type Client, canSetStatus, getOrderStatusConfig, hasStatus } from './rows';

const SETTABLE: ClientStatus[] = ['Active', 'Inactive', 'Archived', 'Prospective'];

interface Props {
  client: Client;
  onChanged: () => Promise<void>;
}

/** How the client stands with the expert, which the expert may change where no account decides it. */
export function StatusCell({ client, onChanged }: Props) {
  const change = useChange({
    // Can only be reached from the menu, after canSetStatus has let the client through; the cast
    // relies on that to mean an ehrClientId is there.
    mutationFn: (status: ClientStatus) => updateClientStatus(client.ehrClientId as number, status),
    onSuccess: () => showSnackbar('Status updated'),
    onSettled: onChanged,
  });
  const { label, color } = getOrderStatusConfig(client);
  // Returns only after the hook above has run, as hooks must be called in the same order at each
  // drawing.
  if (!canSetStatus(client)) {
    return (
      <DefaultText size={12} color={color} numberOfLines={1}>
        {label}
      </DefaultText>
    );
  }
  // Picking 'Active' for an active client normally sends nothing. If the change before it failed,
  // the same pick is sent.
  const choose = (status: ClientStatus) => {
    // After a failure the server may hold another one than stands here.
    if (change.isError || !hasStatus(client, status)) change.mutate(status);
  };
  // During a change "Updating..." replaces the label and the arrow goes, while the accessibility
  // label still names the status held by the client.
  return (
    <Menu
      trigger={({ open, isOpen }) => (
        <Press
          accessibilityRole="combobox"
          accessibilityLabel={`Status: ${label}`}
          aria-expanded={isOpen}
          isBusy={change.isPending}
          onPress={open}
          style={styles.label}
        >
          <DefaultText size={12} color={color} numberOfLines={1} style={styles.text}>
            {change.isPending ? 'Updating...' : label}
          </DefaultText>
          {!change.isPending && <Feather name="chevron-down" size={12} color={color} />}
        </Press>
      )}
    >
      {SETTABLE.map((status) => (
        <MenuOption
          key={status}
          selected={hasStatus(client, status)}
          onSelect={() => choose(status)}
        >
          {status}
        </MenuOption>
      ))}
    </Menu>
  );
}

/**
 * The text may shrink, so a long status is cut off before it pushes the arrow out of the column.
 */
const styles = StyleSheet.create({
  label: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.xs / 2 },
  text: { flexShrink: 1 },
});
