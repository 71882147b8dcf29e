/*
 * Shows the media of the category named in the route, with a row of tabs for its child categories
 * if it has some. Category loads the detail and frames it; Content keeps the chosen tab and lets
 * mediaOf pick the media for it.
 */
import { useMemo, useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { useParams } from '../../../core/navigation/useParams';
import { ErrorFallback } from '../../../ui/ErrorFallback';
import { Loaded } from '../../../ui/Loaded';
import { TabBar } from '../../../ui/TabBar';
import type { MediaCategoryDetail } from '../api';
import { MediaList, MediaListWaiting } from '../MediaList';
import { MediaScreen } from '../MediaScreen';
import { useCategory } from '../queries';
import { mediaTexts } from '../texts';
import { ALL, mediaOf } from './contents';

export function MediaCategory() {
  // The id serves as key as well, so another category mounts everything below afresh. Without it
  // the tab chosen in the old category would stay chosen in the new one, where its id may not
  // exist.
  const { categoryId } = useParams<'MediaCategory'>();
  // The tabs at the foot lead from one category to another without closing the screen.
  return <Category key={categoryId} categoryId={categoryId} />;
}

/** The media of one category. */
function Category({ categoryId }: { categoryId: number }) {
  // Read out here and not inside Loaded, because the title needs the name, too; it is blank until
  // the detail has come.
  const category = useCategory(categoryId);
  return (
    <MediaScreen
      title={category.data?.name ?? ''}
      active="MediaCategory"
      activeParams={{ categoryId }}
    >
      <Loaded
        query={category}
        waiting={<MediaListWaiting />}
        failed={(error, retry) => (
          <ErrorFallback
            isOnDark
            message={messageOf(error)}
            error={error}
            action={{ action: retry }}
          />
        )}
      >
        {(detail) => <Content category={detail} />}
      </Loaded>
    </MediaScreen>
  );
}

function Content({ category }: { category: MediaCategoryDetail }) {
  const t = usePageTexts(mediaTexts);
  // Holds the id of a child, or ALL for the first tab, which stands for all children together.
  const [chosen, setChosen] = useState(ALL);
  const media = useMemo(() => mediaOf(category, chosen), [category, chosen]);
  // Children without media get no tab. With one child of two media and one of none, the bar shows
  // the tab for all and a single child.
  const children = category.childCategoryList.filter(({ mediaList }) => mediaList.length > 0);
  return (
    <>
      {category.childCategoryList.length > 0 ? (
        <TabBar
          scrolls
          tabs={[{ id: ALL, name: t.all }, ...children].map(({ id, name }) => ({
            key: id,
            title: name,
          }))}
          chosen={chosen}
          onChoose={(key) => setChosen(Number(key))}
          isOnDark
        />
      ) : null}
      <MediaList media={media} />
    </>
  );
}
