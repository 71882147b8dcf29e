/*
 * Checks which of several stacked layers counts as uncovered. Each part draws its name only while
 * nothing covers it, so the texts on the screen are the answer.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OwnLayers, useCovering, useIsCovered } from './layers';

const Part = ({ name, isCovered }: { name: string; isCovered: boolean }) =>
  isCovered ? null : <Text>{name}</Text>;
const Page = () => <Part name="page" isCovered={useIsCovered()} />;
const Layer = ({ name }: { name: string }) => <Part name={name} isCovered={useCovering(true)} />;

test('only the topmost layer is not covered, in whatever order they close', async () => {
  // Keys by name keep the remaining layers mounted when "question" goes from the middle. The
  // page's key is the count, so it mounts anew at each step and must still not count as topmost.
  const drawn = (names: string[]) => (
    <OwnLayers>
      {names.map((name) => (
        <Layer key={name} name={name} />
      ))}
      {/* It may be drawn anew beneath them. */}
      <Page key={names.length} />
    </OwnLayers>
  );
  const { rerender } = await render(drawn([]));
  for (const names of [['form'], ['form', 'question', 'hint'], ['form', 'hint'], ['form'], []]) {
    await rerender(drawn(names));
    // Exactly one name may show: the last layer's, or the page's once the list is empty.
    expect(screen.getAllByText(/./).map(({ children }) => children[0])).toEqual([
      names.at(-1) ?? 'page',
    ]);
  }
});

test('a layer that another one or a page holds covers nothing around it', async () => {
  await render(
    <>
      <Page />
      <OwnLayers>
        <Layer name="menu" />
      </OwnLayers>
    </>,
  );
  expect(screen.getByText('page')).toBeTruthy();
});
