import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { demoPayPassword } from '../backend/seed/wallets';

/** What a finger does on most screens. Of several that fit, the one on top is the last. */
export function tapsOn(page: Page) {
  const see = (words: string | RegExp) => page.getByText(words).filter({ visible: true }).last();
  const tap = (words: string) => page.getByText(words, { exact: true }).filter({ visible: true }).last().click();
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
  const tab = (name: string) => page.getByRole('tab', { name }).last().click();
  return {
    see,
    tap,
    button,
    tab,
    field: (name: string) => page.getByRole('textbox', { name, exact: true }),
    /** A card that says so. Rows are recycled, so their order in the page is not the one that shows. */
    card: (words: string | RegExp) => page.getByRole('link').filter({ hasText: words }).first(),
    /** For the same button twice in a row: a second press that follows sooner is taken for a slip of the finger. */
    pause: () => page.waitForTimeout(1500),
    back: () => button('返回').click(),
    openTile: async (title: string) => {
      await tab('管理');
      await tap(title);
    },
    /** Opens the wheels of a row, and takes the entry named or what they show. */
    pick: async (row: string, entry?: string) => {
      await button(new RegExp(`^${row} `)).click();
      const wheel = page.getByRole('slider');
      if (entry) await wheel.getByText(entry, { exact: true }).click();
      if (entry) await wheel.and(page.locator(`[aria-valuetext="${entry}"]`)).waitFor();
      await button('确定').click();
      await wheel.first().waitFor({ state: 'detached' });
    },
    /** Puts a photo into a tile, and waits until the platform has read it, or only `until` it has arrived. */
    photograph: async (tile: string, until: 'OcrService' | 'UploadFile' = 'OcrService') => {
      const buffer = await sharp({ create: { width: 800, height: 600, channels: 3, background: '#7AA' } })
        .jpeg()
        .toBuffer();
      await button(tile).click();
      const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button('选择照片').click()]);
      await Promise.all([
        page.waitForResponse(new RegExp(until)).then((answer) => answer.finished()),
        chooser.setFiles({ name: 'paper.jpg', mimeType: 'image/jpeg', buffer }),
      ]);
    },
    enterPassword: async (digits = demoPayPassword) => {
      for (const digit of digits) await button(digit).click();
    },
  };
}
