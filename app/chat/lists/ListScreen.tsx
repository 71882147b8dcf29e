import { Fragment, type ReactNode } from 'react';
import { today } from '../../core/dates/day';
import { Page } from '../../ui/Page';
import { useClock } from '../../ui/useClock';
import { useScreensAhead } from '../../ui/useScreensAhead';

/** The white page that the lists of chats share. */
export function ListScreen(props: {
  /** A text, or what stands in its place. */
  title: ReactNode;
  /** At the end of the title bar. */
  action?: ReactNode;
  /** What it holds keeps to a tablet's column by itself. */
  isWide?: boolean;
  children: ReactNode;
}) {
  const day = useClock(today);
  useScreensAhead('ChatBox');
  return (
    <Page isWhite isWide={props.isWide} title={props.title} size={24} choice={props.action}>
      {/* The next morning "10:30" must read "yesterday at 10:30", though no chat has changed. */}
      <Fragment key={day}>{props.children}</Fragment>
    </Page>
  );
}
