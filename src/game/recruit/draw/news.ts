import { TxtContents as T } from '../../../core/texts.ts';
import { announce, type Prize } from '../../social/notice/announce.ts';

/** Tells everybody what somebody has drawn, with its quality: "传说英雄洛水仙". `thing` is what all of them are. */
export function announceDraw(winner: string, place: string, thing: string, drawn: readonly Prize[]): void {
  if (!drawn.length) return;
  const named = drawn.flatMap(({ name, quality }, i) => [
    `${i ? '、' : ''}${T.PINZHISHUOMING[quality] ?? ''}${thing}`,
    { name, quality },
  ]);
  announce([T.HONGYUNDANGTOU, { player: winner }, T.NEWS_AT, { place }, T.ZHONGHUODE, ...named, T.OUHUANGFUTI]);
}
