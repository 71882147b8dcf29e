/*
 * Walks through welcome, language choice and email sign-in once per viewport, and saves a
 * screenshot of each step under a name that starts with the viewport's. Nothing compares the
 * pictures; a run fails when an awaited text or control does not appear. The large run scales the
 * text again before each picture, since new screens bring new elements.
 */
import { test } from './story.ts';
const big = (factor: number) => {
  for (const el of document.querySelectorAll<HTMLElement>('*')) {
    const own = [...el.childNodes].some((n) => n.nodeType === 3) || el.tagName === 'INPUT';
    // The mark keeps a later shot from scaling the same element twice: 16px becomes 25.6px at 1.6,
    // and stays there.
    if (own && el.tagName !== 'STYLE' && !el.dataset.big) { const s = Number.parseFloat(getComputedStyle(el).fontSize); el.dataset.big='1'; el.style.fontSize = `${s * factor}px`; }
  }
};
for (const [name, width, height, factor] of [['std', 390, 844, 1], ['narrow', 360, 640, 1], ['large', 390, 844, 1.6], ['side', 844, 390, 1]] as const) {
  test.describe(name, () => {
    test.use({ viewport: { width, height } });
    test('look', async ({ openApp }) => {
      const { page } = await openApp();
      page.on('pageerror', (e) => console.log('ERR', e));
      const shot = async (n: string) => { if (factor > 1) await page.evaluate(big, factor); await page.waitForTimeout(500); await page.screenshot({ path: `/tmp/auth/${name}-${n}.png` }); };
      // Joining with & relies on the address already having a query.
      if (name === 'side') await page.goto(`${page.url()}&frame=0`);
      await page.getByText('Get Started').waitFor();
      await shot('1-welcome');
      await page.getByText('English').click();
      await page.getByText('Select language').waitFor();
      await page.getByText('German').waitFor();
      await shot('2-language');
      // Clicks near the top left corner of the last match, not at its centre.
      await page.getByRole('button', { name: 'Close' }).last().click({ position: { x: 10, y: 10 } });
      await page.getByText('Get Started').click();
      await shot('3-identifier');
      await page.getByText('Use phone number instead').click();
      await shot('4-phone');
      await page.getByText('Use email address').click();
      await page.getByPlaceholder('Email Address').fill('ines@example.com');
      await page.getByText('Continue', { exact: true }).click();
      await page.getByText('Welcome Back').waitFor();
      await page.getByPlaceholder('Password').fill('Welcome1');
      await page.getByText('Sign In', { exact: true }).click();
      await page.getByText('Email verification code').waitFor();
      await shot('5-login');
    });
  });
}
