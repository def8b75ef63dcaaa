import type { Page } from 'playwright-core';
import sharp from 'sharp';

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).last().click();

/** Puts a photo into a tile, and waits until the platform has read it. */
export async function photograph(page: Page, tile: string) {
  const buffer = await sharp({ create: { width: 800, height: 600, channels: 3, background: '#7AA' } })
    .jpeg()
    .toBuffer();
  await button(page, tile).click();
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, '选择照片').click()]);
  await Promise.all([
    page.waitForResponse(/OcrService/),
    chooser.setFiles({ name: 'paper.jpg', mimeType: 'image/jpeg', buffer }),
  ]);
}

/** Turns the wheel of a row to an entry; without one, takes what its wheels begin with. */
export async function pick(page: Page, label: string, entry?: string) {
  await button(page, new RegExp(`^${label}`)).click();
  if (entry) {
    const wheel = page.getByRole('slider');
    await wheel.getByText(entry, { exact: true }).click();
    await wheel.and(page.locator(`[aria-valuetext="${entry}"]`)).waitFor();
  }
  await button(page, '确定').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}
