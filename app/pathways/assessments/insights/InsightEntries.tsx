/*
 * Shows the entries of one service in a paged list under a head that stays in view. The service
 * and the user go into both the query key and the read, so the pages kept under a key belong to
 * what was asked for. The head and the rows take their widths from the same column styles, and
 * have to go on doing so to line up.
 */
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { InfoPop } from '../../../ui/InfoPop';
import { Notice } from '../../../ui/Notice';
import { PagedList } from '../../../ui/PagedList';
import { BoldText } from '../../../ui/text';
import { COLORS, PALETTE, TOUCH } from '../../../ui/theme';
import { usePages } from '../../../ui/usePages';
import { assessmentKeys, getEntries, type Whose } from '../api';
import { columns, useDateColumn } from './columns';
import { InsightEntryRow } from './InsightEntryRow';

/** The assessments of a service that were taken, page by page. */
export function InsightEntries({ serviceId, userId }: Whose & { serviceId: number }) {
  const query = usePages({
    queryKey: assessmentKeys.entries(serviceId, { userId }),
    read: (page) => getEntries(serviceId, page, { userId }),
  });
  return (
    <PagedList
      query={query}
      keyOf={({ id }) => id}
      renderItem={({ item }) => <InsightEntryRow item={item} />}
      ListHeaderComponent={<Head />}
      stickyHeaderIndices={[0]}
      empty={<Notice title="No entry found" />}
    />
  );
}

/**
 * The hook may stand inside the JSX because it runs at each render of Head, with no condition
 * before it.
 */
const Head = () => (
  <View style={[columns.row, styles.head]}>
    <Title text="Date" style={useDateColumn()} />
    <Title text="Assessment" style={columns.name} />
    <InfoPop
      label="Share"
      text="Share your test result with experts / providers"
      color={PALETTE.gray[600]}
      size={14}
      style={columns.actions}
    >
      <Title text="Share" />
    </InfoPop>
  </View>
);

/**
 * The titles grow less than the 1.3 that the date column allows for, so they fit the widths of the
 * rows.
 */
const Title = ({ text, style }: { text: string; style?: StyleProp<TextStyle> }) => (
  <BoldText size={11} maxFontSizeMultiplier={1.2} color={PALETTE.gray[600]} style={style}>
    {text}
  </BoldText>
);

/**
 * The rows scroll beneath the sticky head and would show through it without a background.
 */
const styles = StyleSheet.create({
  head: { minHeight: TOUCH, backgroundColor: COLORS.lightBg },
});
