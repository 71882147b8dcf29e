/*
 * Shows the featured activity from the shared context in a modal card. All ways out go through
 * close, which clears the selection, leaves the screen a moment later and then runs what the user
 * chose. A local copy of the activity keeps the card filled after the selection is gone. If the
 * screen opens with nothing selected, it leaves at once.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { Picture } from '../../core/platform/picture';
import { FormButton } from '../../ui/FormButton';
import { ModalScreen } from '../../ui/ModalScreen';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import type { Activity } from '../records';
import { pathwayTexts } from '../texts';
import { useAutoOpenActivityContext } from './AutoOpenActivityProvider';

/** Offers the featured activity over the home: to explore it, to decline it, or to leave it for later. */
export function AutoOpenActivityScreen() {
  const t = usePageTexts(pathwayTexts);
  // The letter scale widens the line limits below: at 1.3 the title may take 3 lines (2.6 rounded
  // up) and the description 4 (3.9 rounded up).
  const { width, fontScale } = useWindowDimensions();
  const { selectedActivity, setSelectedActivity, handleViewActivity, handleNotInterested } =
    useAutoOpenActivityContext();
  const leave = useLeave();

  // A link can lead here as well, and this layer would take all touches without showing a thing.
  const [isEmpty] = useState(selectedActivity === null);
  // isEmpty is fixed at the first render. Testing selectedActivity itself would leave a second
  // time when close sets it to null.
  useEffect(() => {
    if (isEmpty) leave();
  }, [isEmpty, leave]);

  // Stays readable while it slides away.
  const [shown, setShown] = useState(selectedActivity);
  // Setting state while rendering makes React render again at once, before anything is shown. The
  // comparison ends that loop, and a null selection is ignored, so the last activity stays in the
  // card.
  if (selectedActivity && selectedActivity !== shown) setShown(selectedActivity);

  // A ref and not a state, since it changes at once: a second tap before the next render already
  // finds it true. It is not reset, so one mounted screen closes once.
  const isClosing = useRef(false);
  const close = (then?: () => void) => {
    if (isClosing.current) return;
    isClosing.current = true;
    // Hides the modal through its modalVisible; the screen itself is still in the stack until the
    // timeout runs.
    setSelectedActivity(null);
    // What the choice opens must lie over the home, not over this screen.
    setTimeout(() => {
      // The order matters: leaving first takes this screen away, and then the chosen action
      // navigates from what lay beneath. Swapped, leave could close the screen just opened.
      leave();
      then?.();
    });
  };

  // Covers opening without an activity, until the effect above has left.
  if (!shown) return null;
  const { activity } = shown;
  // Explore passes the copy in shown, because selectedActivity is already null when the delayed
  // action runs. Declining is offered just for activities that can be skipped or replaced. The
  // card takes nine tenths of the width up to 420: 360 on a window of 400, but 420 on one of 800.
  return (
    <ModalScreen modalVisible={selectedActivity !== null} onClose={() => close()}>
      <View style={{ width: width * 0.9, maxWidth: 420 }}>
        <ToolButton label="Close" onPress={() => close()} style={styles.close}>
          <Ionicons name="close" size={24} color={COLORS.textColorMid} />
        </ToolButton>
        <View style={styles.card}>
          <Cover activity={activity} />
          <View style={styles.content}>
            <BoldText
              size={19}
              numberOfLines={Math.ceil(2 * fontScale)}
              color={COLORS.textColorDark}
              accessibilityRole="header"
              style={styles.centred}
            >
              {activity.name || t.activity}
            </BoldText>
            {activity.description ? (
              <DefaultText
                size={14}
                numberOfLines={Math.ceil(3 * fontScale)}
                color={PALETTE.gray[600]}
                style={styles.centred}
              >
                {activity.description}
              </DefaultText>
            ) : null}
            <Facts activity={activity} words={t} />
            <FormButton
              label={t.explore}
              onPress={() => close(() => handleViewActivity(shown))}
              style={styles.button}
            />
            {(activity.skippable || activity.replaceable) && (
              <FormButton
                isOutlined
                label={t['not-interested']}
                onPress={() => close(handleNotInterested)}
                style={styles.button}
              />
            )}
          </View>
        </View>
      </View>
    </ModalScreen>
  );
}

function Cover({ activity }: { activity: Activity }) {
  // The activity's own picture goes before that of its category. An empty address counts as none,
  // and with neither an icon fills the same space.
  const uri = activity.img_url || activity.PathwayActivityCategory?.img_url;
  return (
    <View style={styles.cover}>
      {uri ? (
        <Picture source={{ uri }} contentFit="contain" style={styles.picture} />
      ) : (
        <Ionicons name="image-outline" size={48} color={COLORS.textColorLight} />
      )}
    </View>
  );
}

function Facts({
  activity,
  words,
}: {
  activity: Activity;
  /**
   * The two word forms come from the parent, which has already loaded the page texts; 1 takes the
   * singular and larger numbers the plural.
   */
  words: { point: string; points: string };
}) {
  const category = activity.PathwayActivityCategory?.name;
  // Missing points count as 0, which hides the star and the number rather than showing "0 points".
  const points = activity.engagement_point ?? 0;
  // Returning nothing here also avoids an empty row, around which the column would still put its
  // gap.
  if (!category && points <= 0) return null;
  return (
    <View style={styles.facts}>
      {category ? (
        <DefaultText size={12} color={PALETTE.blue[700]} style={styles.category}>
          {category}
        </DefaultText>
      ) : null}
      {points > 0 && (
        <View style={styles.points}>
          <Ionicons name="star" size={15} color={PALETTE.amber[500]} />
          <BoldText size={13} color={PALETTE.amber[700]}>
            {`${points} ${points === 1 ? words.point : words.points}`}
          </BoldText>
        </View>
      )}
    </View>
  );
}

/**
 * The card clips its content, as the cover's square corners would otherwise stick out over the
 * rounded ones. The cover has a fixed height, so texts do not jump when a picture arrives.
 */
const styles = StyleSheet.create({
  close: {
    alignSelf: 'flex-end',
    marginBottom: SPACE.md,
    borderRadius: RADIUS.pill,
    backgroundColor: 'white',
  },
  card: { borderRadius: RADIUS.lg, backgroundColor: 'white', overflow: 'hidden', ...SHADOW.raised },
  cover: {
    height: 124,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: PALETTE.blue[50],
  },
  picture: { width: 100, height: 100, borderRadius: RADIUS.md },
  content: { gap: SPACE.md, padding: SPACE.xl },
  centred: { textAlign: 'center' },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
  },
  category: {
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.sm,
    backgroundColor: PALETTE.blue[50],
    overflow: 'hidden',
    textTransform: 'capitalize',
  },
  points: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  button: { alignSelf: 'stretch' },
});
