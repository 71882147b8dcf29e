/*
 * Walks to the phone number form and prints position, size and flex layout of its input and up to
 * five ancestors, innermost first. It asserts nothing, and a missing input prints an empty line.
 */
import { test } from './story.ts';
test('dbg', async ({ openApp }) => {
  const { page } = await openApp();
  await page.getByText('Get Started').click();
  await page.getByText('Use phone number instead').click();
  await page.waitForTimeout(500);
  console.log(await page.evaluate(() => {
    let el: Element | null = document.querySelector('input[placeholder="Phone Number"]'); const out = [];
    for (let i = 0; el && i < 6; i++, el = el.parentElement) { const r = el.getBoundingClientRect(); const s = getComputedStyle(el); out.push(`${el.tagName} ${r.y} ${r.width}x${r.height} disp=${s.display} dir=${s.flexDirection} m=${s.margin} p=${s.padding}`); }
    return out.join('\n');
  }));
});
