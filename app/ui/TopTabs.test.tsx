/*
 * Checks how `TopTabs` builds panes on first sight, reports to an owner and copes with unknown
 * keys or fewer tabs. `show` renders it and feeds in a width, after which `lookAt` plays scroll
 * offsets as multiples of that width.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { type ComponentProps, useState } from 'react';
import { Text } from 'react-native';
import { TopTabs } from './TopTabs';

const WIDTH = 300;
const titles = ['Upcoming', 'Pending', 'Done', 'All'];
const tabs = titles.map((title) => ({ title, pane: <Text>{`${title} list`}</Text> }));
/**
 * Panes out of view are `aria-hidden`, so the query must include hidden elements to count them.
 */
const built = () => screen.queryAllByText(/ list$/, { includeHiddenElements: true }).length;
const chosen = () => screen.getByRole('tab', { selected: true });
type Element = ReturnType<typeof screen.getByRole>;
/**
 * Climbs from the chosen tab through the tab list and the bar to the root, whose second child is
 * the pager. Another wrapper in `TabBar`, or its `scrolls` look, changes the depth.
 */
const area = () => chosen().parent?.parent?.parent?.children[1] as Element;
const lookAt = (x: number) =>
  fireEvent.scroll(area(), { nativeEvent: { contentOffset: { x, y: 0 } } });

async function show(props: Partial<ComponentProps<typeof TopTabs>> = {}) {
  const view = await render(<TopTabs tabs={tabs} {...props} />);
  // Nothing is laid out in a test, so the pager's size is sent by hand.
  await fireEvent(area(), 'layout', { nativeEvent: { layout: { width: WIDTH, height: 400 } } });
  return view;
}

test('a pane is built when it is first seen, and stays', async () => {
  await show();
  expect(built()).toBe(1);
  await userEvent.press(screen.getByText('All'));
  expect(screen.getByText('All list')).toBeTruthy();
  // What the bar scrolled past on its way was not seen.
  await lookAt(1.5 * WIDTH);
  await lookAt(3 * WIDTH);
  expect(built()).toBe(2);
  // A finger brings the next one into view before it lets go.
  await fireEvent(area(), 'scrollBeginDrag');
  // Offset 870 lies between Done at 600 and All at 900: All stays chosen, while Done comes into
  // view and is built.
  await lookAt(2.9 * WIDTH);
  expect(chosen()).toHaveTextContent('All');
  expect(screen.getByText('Done list', { includeHiddenElements: true })).toBeTruthy();
  expect(built()).toBe(3);
});

function Owner({ onChange }: { onChange: (key: string | number) => void }) {
  const [key, setKey] = useState<string | number>('Done');
  return (
    <TopTabs
      tabs={tabs}
      shown={key}
      onChange={(next) => {
        onChange(next);
        setKey(next);
      }}
    />
  );
}

test('an owner names the tab and hears of the next one', async () => {
  const onChange = jest.fn();
  await render(<Owner onChange={onChange} />);
  expect(chosen()).toHaveTextContent('Done');
  expect(onChange).not.toHaveBeenCalled();
  await userEvent.press(screen.getByText('Pending'));
  expect(chosen()).toHaveTextContent('Pending');
  // One call only: the key comes back as `shown`, which already matches the page.
  expect(onChange.mock.calls).toEqual([['Pending']]);
});

test('a name that no tab has changes nothing, and fewer tabs leave a chosen one', async () => {
  const { rerender } = await show({ shown: 'Done' });
  await rerender(<TopTabs tabs={tabs} shown="Invalid" />);
  expect(chosen()).toHaveTextContent('Done');
  // The page is still 2, and is capped at the last of two tabs, position 1.
  await rerender(<TopTabs tabs={tabs.slice(0, 2)} shown="Invalid" />);
  expect(chosen()).toHaveTextContent('Pending');
});
