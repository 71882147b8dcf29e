import Feather from '@expo/vector-icons/Feather';
import { useMemo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { open } from '../../core/navigation/navigationRef';
import { typedUseSelector } from '../../core/store';
import { PathwayView } from '../../pathways';
import { Later } from '../../ui/Later';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';
import { KeyServicesHomeCard } from '../cards/KeyServicesHomeCard';
import { PlanOffer } from '../cards/PlanOffer';
import { ResourcesTab } from '../cards/ResourcesTab';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { GUTTER } from '../look';
import { homeTabs } from '../tabs';
import type { HomeSection, HomeTable } from './homeTable';

/** Draws the home that a table describes. */
export function EditionHome<Texts>({ home }: { home: HomeTable<Texts> }) {
  const t = home.useTexts();
  // Cards that are given other data fold up, so the data stay the same while the texts do.
  const { tagLine, sections } = useMemo(() => home.content(t), [home, t]);
  return (
    <WelcomeHeader bottomTabs={homeTabs[home.chatTab]} service_id={home.service} tagLine={tagLine}>
      <HomeBody sections={sections} />
    </WelcomeHeader>
  );
}

/** So many sections fill a phone's screen. */
const IN_SIGHT = 3;

/** Alone, for a home whose sections need its state or whose frame does not scroll. */
export function HomeBody({
  sections,
  style,
}: Pick<ViewProps, 'style'> & { sections: HomeSection[] }) {
  const drawn = sections.map((section, i) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a home's sections keep their places
    <Section key={i} section={section} />
  ));
  return (
    <View style={[styles.body, style]}>
      {drawn.slice(0, IN_SIGHT)}
      <Later>{drawn.slice(IN_SIGHT)}</Later>
    </View>
  );
}

function Section({ section }: { section: HomeSection }) {
  switch (section.kind) {
    case 'pathway':
      return <Pathway {...section} />;
    case 'resource':
      return <ResourcesTab {...section} handleClick={() => open(section.target)} />;
    case 'tools':
      return <KeyServicesHomeCard data={section} type={section.folded && 'more'} />;
    case 'plan':
      return <PlanOffer {...section} />;
    case 'info':
      return (
        <Press
          accessibilityRole="link"
          accessibilityLabel={section.label}
          onPress={() => open(section.target)}
          style={styles.info}
        >
          <BoldText size={14} color={COLORS.textColorDark}>
            {section.label}
          </BoldText>
          <Feather name="info" size={18} color={COLORS.royalBlue} />
        </Press>
      );
    case 'own':
      return section.element;
  }
}

/** Once placed the section asks for its activities, so most homes place it only while pathways are on. */
function Pathway({ service, always }: { service: number; always?: true }) {
  const isEnabled = typedUseSelector((state) => state.appConfig.pathwayEnabled);
  return isEnabled || always ? <PathwayView serviceId={service} /> : null;
}

const styles = StyleSheet.create({
  body: { gap: SPACE.lg, paddingTop: SPACE.lg, paddingHorizontal: GUTTER },
  info: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: SPACE.sm,
    minHeight: TOUCH,
  },
});
