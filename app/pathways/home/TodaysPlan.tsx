/*
 * Draws a home's panel of today's activities from one query, which also feeds the automatic
 * opening of a featured activity. What appears depends on the state of that query: a spinner or a
 * retry line without data, a card for an empty list, and otherwise a heading with the list. The
 * card and the arrow in the heading share one way out, to the screen given in the props.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../core/i18n/useTranslate';
import { typedUseSelector } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { NotLoaded, RetryLine } from '../../ui/Loaded';
import { Spinner } from '../../ui/loaders';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { ActivityList } from '../activities/ActivityList';
import { fetchServiceActivities, pathwayKeys } from '../api';
import { useFeaturedActivity } from '../featured/useFeaturedActivity';
import { pathwayTexts } from '../texts';
import { useDaily } from '../useDaily';
import { TodaysPlanCard } from './TodaysPlanCard';

/**
 * With no props at all, the section covers every service, leads to PathwayActivity and is drawn
 * for a light page.
 */
export interface Props {
  /** 0 stands for all services. */
  serviceId?: number;
  /** What the section leads to. */
  screen?: 'PathwayActivity' | 'PathwayActivityList';
  /** For a dark page. */
  darkMode?: boolean;
}

/** Today's activities of a service, for homes. It also opens the one that is featured. */
export const TodaysPlan = memo(
  ({ serviceId = 0, screen = 'PathwayActivity', darkMode = false }: Props) => {
    const t = usePageTexts(pathwayTexts);
    const navigation = useNavigation();
    const language = typedUseSelector((state) => state.language.prefix);
    const isEnabled = typedUseSelector((state) => state.appConfig.pathwayEnabled);
    // The language is part of the key as well as of the request, so a switch of language loads a
    // list of its own instead of showing texts cached in the former one.
    const today = useQuery({
      queryKey: pathwayKeys.activities(serviceId, language),
      queryFn: () => fetchServiceActivities(serviceId, false, language),
    });
    useDaily(today);
    // The dark one is part of a page where people meditate: nothing slides over that by itself.
    useFeaturedActivity(darkMode ? undefined : today.data);

    // This return has to stay below the hooks. The setting can change between two renders, and
    // React needs the same hooks in the same order each time.
    if (!isEnabled) return null;
    const open = () => navigation.navigate(screen, { serviceId });
    const activities = today.data;
    // Only a loaded, empty list gets the card. While there is no data the length is undefined, not
    // 0, so waiting and failure go on to the panel below.
    if (activities?.length === 0) {
      const card = <TodaysPlanCard onPress={open} darkMode={darkMode} translation={t} />;
      // The dark card lets its ground through.
      return darkMode ? <View style={[styles.panel, styles.dark]}>{card}</View> : card;
    }
    return (
      <View style={[styles.panel, darkMode && styles.dark]}>
        {activities ? (
          <>
            <View style={styles.head}>
              <View style={styles.accent} />
              <BoldText
                size={17}
                color={darkMode ? 'white' : COLORS.textColorDark}
                accessibilityRole="header"
                style={styles.title}
              >
                {t['todays-plan']}
              </BoldText>
              <ToolButton label={t['your-activities']} onPress={open}>
                <Lucide
                  name="arrow-right"
                  size={22}
                  color={darkMode ? PALETTE.sky[200] : COLORS.blueDark}
                />
              </ToolButton>
            </View>
            <ActivityList userActivities={activities} darkMode={darkMode} />
          </>
        ) : (
          <NotLoaded
            query={today}
            waiting={<Spinner isOnDark={darkMode} size="large" style={styles.waiting} />}
            failed={(error, retry) => <RetryLine isOnDark={darkMode} error={error} retry={retry} />}
          />
        )}
      </View>
    );
  },
);

/**
 * Where both are used, dark comes after panel in the style array, so it replaces the white
 * background and keeps the padding, the corners and the shadow.
 */
const styles = StyleSheet.create({
  panel: {
    padding: SPACE.md,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  dark: { backgroundColor: '#12244f' },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  accent: { width: 4, height: 20, borderRadius: 2, backgroundColor: COLORS.blueLight },
  title: { flex: 1 },
  waiting: { paddingVertical: SPACE.lg },
});
