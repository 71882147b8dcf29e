/*
 * Draws a heading and one card that leads to the exercise plans. On Android a press opens the path
 * in the app's WebApp screen; on other platforms it starts the magic link mutation, which the
 * caller owns and passes in.
 */
import Entypo from '@expo/vector-icons/Entypo';
import { Platform, View } from 'react-native';
import type { useMagicLink } from '../../core/links/magicLink';
import { open } from '../../core/navigation/navigationRef';
import { Lucide } from '../../icons/lucide';
import { LeadCard } from '../../ui/LeadCard';
import { Spinner } from '../../ui/loaders';
import { COLORS, PALETTE } from '../../ui/theme';
import { CardHeading } from '../cards/CardHeading';

/**
 * Shared by the navigation, the mutation and the pending check, which compares the strings and so
 * must see the same value that mutate was given.
 */
const PAGE = '/physiotherapy';

/** Leads to the exercise plans: in the app on Android, elsewhere in the system's browser. */
export function ExercisePlanSection({ magicLink }: { magicLink: ReturnType<typeof useMagicLink> }) {
  // The mutation may be running for another path, so isPending alone would show the spinner here
  // for a press made elsewhere.
  const isOpening = magicLink.isPending && magicLink.variables === PAGE;
  return (
    <View>
      <CardHeading title="Recommended Exercises & Plans" />
      <LeadCard
        icon={<Lucide name="dumbbell" size={24} color={PALETTE.cyan[700]} />}
        tileColor={PALETTE.cyan[100]}
        title="Tap to view all exercise plans"
        end={
          isOpening ? (
            <Spinner size={22} />
          ) : (
            <Entypo name="chevron-thin-right" size={18} color={COLORS.textColorLight} />
          )
        }
        onPress={() =>
          Platform.OS === 'android'
            ? open({ screen: 'WebApp', params: { path: PAGE } })
            : magicLink.mutate(PAGE)
        }
      />
    </View>
  );
}
