import { TxtContents as T } from '../../../core/texts.ts';
import { announce, type Prize } from '../../social/notice/announce.ts';

/** Tells everybody what a player has drawn, as in "传说英雄洛水仙": quality, `thing` ("英雄") and name. */
export function announceDraw(winner: string, place: string, thing: string, drawn: readonly Prize[]): void {
  if (!drawn.length) return;
  const named = drawn.flatMap(({ name, quality }, i) => [
    `${i ? '、' : ''}${T.PINZHISHUOMING[quality] ?? ''}${thing}`,
    { name, quality },
  ]);
  announce([T.HONGYUNDANGTOU, { player: winner }, T.NEWS_AT, { place }, T.ZHONGHUODE, ...named, T.OUHUANGFUTI]);
}
