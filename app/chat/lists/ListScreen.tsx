import type { ReactNode } from 'react';
import { Page } from '../../ui/Page';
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
  useScreensAhead('ChatBox');
  return (
    <Page isWhite isWide={props.isWide} title={props.title} size={24} choice={props.action}>
      {props.children}
    </Page>
  );
}
