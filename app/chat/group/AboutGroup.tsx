/*
 * Draws the head of a group's profile from its details. It changes nothing itself: an edit button
 * is there only when its callback is given, and a press on it hands over to the parent. A press on
 * the picture opens it large on the `ViewImage` screen, whoever is looking.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { Avatar } from '../Avatar';
import { defaultGroupImg } from '../pictures';
import type { GroupDetails } from './api';
import { EditButton } from './EditButton';

interface Props {
  details: GroupDetails;
  /** Only for those who may change the group. */
  onEditPicture?: () => void;
  /**
   * Stands for the name as well as the description, though its button sits in the description's
   * heading.
   */
  onEditTexts?: () => void;
}

/** A group's picture, name and description. */
export function AboutGroup({ details, onEditPicture, onEditTexts }: Props) {
  const navigation = useNavigation();
  // `img` may be empty: the large view then gets `defaultGroupImg`, by `||` so that an empty
  // string falls back too, while `Avatar` is handed the value as it is. Without a `desc` the
  // heading stays, and with it the button for writing one.
  const { name, desc, img } = details;
  return (
    <View style={styles.sections}>
      <View style={styles.head}>
        <View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="Group picture"
            onPress={() =>
              navigation.navigate('ViewImage', { attachment: { preview: img || defaultGroupImg } })
            }
          >
            <Avatar of="group" uri={img} size={100} />
          </Pressable>
          {onEditPicture && (
            <EditButton label="Change picture" style={styles.onPicture} onPress={onEditPicture} />
          )}
        </View>
        <BoldText size={20} numberOfLines={2} accessibilityRole="header" style={styles.name}>
          {name}
        </BoldText>
      </View>
      <View style={styles.description}>
        <View style={styles.heading}>
          <BoldText size={14} color={PALETTE.gray[500]}>
            Description
          </BoldText>
          {onEditTexts && (
            <EditButton
              label="Edit name and description"
              style={styles.atEnd}
              onPress={onEditTexts}
            />
          )}
        </View>
        {desc ? <DefaultText size={14}>{desc}</DefaultText> : null}
      </View>
    </View>
  );
}

/**
 * `onPicture` is laid over the picture and takes no space of its own, so the head looks the same
 * with or without the button. `heading` has a minimum height for a like reason: without its button
 * the line would otherwise shrink to the height of its text.
 */
const styles = StyleSheet.create({
  sections: { gap: SPACE.sm, paddingBottom: SPACE.sm, backgroundColor: COLORS.screenBg },
  head: {
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.xl,
    paddingBottom: SPACE.lg,
    backgroundColor: 'white',
  },
  onPicture: { position: 'absolute', right: -SPACE.sm, bottom: -SPACE.sm },
  name: { textAlign: 'center' },
  description: {
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    backgroundColor: 'white',
  },
  heading: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  // The disc, not the touch area round it, ends with the lines below.
  atEnd: { marginRight: -SPACE.sm },
});
