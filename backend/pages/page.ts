/** A text that stands in a page as it is. */
export const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** A page for the app's web views. The body is markup. */
export const htmlText = (title: string, style: string, body: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<title>${escaped(title)}</title>
<style>body { margin: 0; font: 14px/1.6 sans-serif; color: #333; background: #fff } ${style}</style>
${body}
</html>`;

export const htmlAnswer = (html: string) =>
  new Response(html, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });

export const htmlPage = (title: string, style: string, body: string) => htmlAnswer(htmlText(title, style, body));

/** Blocks of houses between streets, for what stands in for a map. */
export const streets = `background: linear-gradient(#fff 5px, transparent 0) 0 20px / 100% 64px,
  linear-gradient(90deg, #fff 5px, transparent 0) 30px 0 / 84px 100%, #e9efe6;`;
