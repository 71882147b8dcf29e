/*
 * Draws the dialog in which an expert ticks pathways for a client. It holds no state: the queries,
 * the ticks and the progress of the update come from the caller, and taps go back through
 * callbacks. The list and its buttons appear only when both the client's present choice and the
 * offer are loaded, each with its own waiting and failure display.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { UseQueryResult } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { Loaded } from '../../ui/Loaded';
import { ModalLayout } from '../../ui/ModalLayout';
import { NoRows } from '../../ui/NoRows';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { useListChanges } from '../../ui/useListChanges';
import { type PathwaySection, UserPathwayList } from '../choice/UserPathwayList';
import { RowsWaiting } from '../RowsWaiting';
import type { SelectedPathways } from '../records';

interface Props {
  isOpen: boolean;
  /**
   * Called by the cross, by Cancel and by the layout itself. Nothing here clears the ticks on the
   * way out.
   */
  onClose: () => void;
  /** Updating replaces what the client had, so that has to be known first. */
  selected: UseQueryResult<SelectedPathways>;
  /**
   * Already turned into sections by the caller, so an empty array means that there is nothing to
   * choose from. The dialog then says so and has no buttons at the foot.
   */
  offered: UseQueryResult<PathwaySection[]>;
  /**
   * Only the ticked ids and the way to change one are needed here. Saving and forgetting stay with
   * the caller.
   */
  choice: Pick<ReturnType<typeof useListChanges<number>>, 'chosen' | 'toggle'>;
  /**
   * While this is true the list gets no toggle and the button is disabled, so the ticks cannot
   * change under a running update and a second one cannot be started.
   */
  isUpdating: boolean;
  onUpdate: () => void;
}

/** An expert ticks the pathways that a client is to follow in a service. */
export function UpdateFocusAreas({
  isOpen,
  onClose,
  selected,
  offered,
  choice: { chosen, toggle },
  isUpdating,
  onUpdate,
}: Props) {
  // The number on the button counts all ticks, not just the changed ones: two kept and one added
  // give "Update (3)". With none ticked the button is disabled, so a client cannot be left without
  // pathways from here.
  return (
    <ModalLayout
      marginTop={80}
      heightInPercent={80}
      modalVisible={isOpen}
      changeVisibility={onClose}
    >
      <View style={styles.box}>
        <View style={styles.head}>
          <BoldText size={18} color={COLORS.textColorDark} accessibilityRole="header">
            Update Focus Areas
          </BoldText>
          <ToolButton label="Close" onPress={onClose}>
            <Ionicons name="close" size={24} color={COLORS.textColorMid} />
          </ToolButton>
        </View>
        <Loaded query={selected} waiting={<RowsWaiting />}>
          {() => (
            <Loaded query={offered} waiting={<RowsWaiting />}>
              {(sections) =>
                sections.length > 0 ? (
                  <>
                    <View style={styles.list}>
                      <UserPathwayList
                        sections={sections}
                        selectedPathwayIds={chosen}
                        onToggle={isUpdating ? undefined : toggle}
                      />
                    </View>
                    <View style={styles.foot}>
                      <ButtonPair
                        no={{ label: 'Cancel', onPress: onClose }}
                        yes={{
                          label: isUpdating ? 'Updating...' : `Update (${chosen.length})`,
                          disabled: isUpdating || chosen.length === 0,
                          onPress: onUpdate,
                        }}
                      />
                    </View>
                  </>
                ) : (
                  <NoRows text="No pathways available for this service" />
                )
              }
            </Loaded>
          )}
        </Loaded>
      </View>
    </ModalLayout>
  );
}

/**
 * The list takes the height left between head and foot, which keeps the buttons at the bottom. The
 * box clips its content, or the children could paint over its rounded corners.
 */
const styles = StyleSheet.create({
  box: { flex: 1, borderRadius: RADIUS.lg, backgroundColor: 'white', overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  list: { flex: 1 },
  foot: {
    alignItems: 'center',
    padding: SPACE.lg,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
});
