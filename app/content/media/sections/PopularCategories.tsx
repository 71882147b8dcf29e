/*
 * Shows the popular categories as a grid of three columns, with a way to the full list. The
 * section appears only once the query has data and the list has something in it; an empty one
 * leaves no heading behind.
 */
import { useNavigation } from '@react-navigation/native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Loaded } from '../../../ui/Loaded';
import { nothing } from '../FailedSections';
import { useCategories } from '../queries';
import { mediaTexts } from '../texts';
import { CategoryCard } from './CategoryCard';
import { Grid } from './Grid';
import { Section, SectionWaiting } from './Section';

/**
 * An empty title counts as none and gives way to the translated one.
 */
export function PopularCategories({ title }: { title?: string }) {
  const t = usePageTexts(mediaTexts);
  const navigation = useNavigation();
  return (
    <Loaded query={useCategories()} waiting={<SectionWaiting />} failed={nothing}>
      {({ popular }) =>
        popular.length > 0 && (
          <Section
            title={title || t['popular-categories']}
            onSeeAll={() => navigation.navigate('AllMediaCategory')}
          >
            <Grid items={popular} columns={3}>
              {(category) => <CategoryCard {...category} />}
            </Grid>
          </Section>
        )
      }
    </Loaded>
  );
}
