import type { Run, TextStyle } from './typeset.ts';

/** Hides the signs that markup gives a meaning. */
export const escapeMarkup = (text: string): string =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

const plain = (text: string): string =>
  text
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&quot;', '"')
    .replaceAll('&nbsp;', '\u00a0')
    .replaceAll('&amp;', '&');

/** The words of rich text, without its styles. */
export const withoutMarkup = (markup: string): string => plain(markup.replace(/<[^>]*>/g, ''));

/**
 * Reads rich text: `<font color="#ff0000" size="18" bold="1" href="3">…</font>`, which may be nested, and `<br/>`.
 * Anything else in angle brackets is dropped.
 */
export function parseMarkup(markup: string, base: TextStyle): Run[] {
  const runs: Run[] = [];
  const open: Omit<Run, 'text'>[] = [{ style: base }];
  for (const [, tag, text] of markup.matchAll(/<([^>]*)>|([^<]+)/g)) {
    const current = open.at(-1)!;
    if (text) runs.push({ ...current, text: plain(text) });
    else if (tag?.startsWith('br')) runs.push({ ...current, text: '\n' });
    else if (tag?.startsWith('font')) open.push(restyled(current, tag));
    else if (tag === '/font' && open.length > 1) open.pop();
  }
  return runs;
}

function restyled({ style, link }: Omit<Run, 'text'>, tag: string): Omit<Run, 'text'> {
  const given = Object.fromEntries(
    [...tag.matchAll(/(\w+)="([^"]*)"/g)].map(([, name, value = '']) => [name, plain(value)]),
  );
  return {
    link: given.href ?? link,
    style: {
      ...style,
      color: given.color ?? style.color,
      size: Number(given.size) || style.size,
      bold: given.bold ? given.bold === '1' : style.bold,
      underline: style.underline || given.href !== undefined,
    },
  };
}
