import { render } from '@testing-library/react-native';
import { Diary, HiMiniMagnifyingGlass, HomeIcon } from './index';

test('x', async () => {
  for (const I of [HomeIcon, HiMiniMagnifyingGlass, Diary]) {
    const r = await render(<I color="red" style={{ margin: 3 }} />);
    console.log(JSON.stringify(r.toJSON(), null, 1).slice(0, 2500));
  }
});
