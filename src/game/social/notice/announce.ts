/** News for everybody. All features post theirs through here, so that no name can bring colours or links along. */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { channel } from '../chat/channels.ts';
import { colouredLine, type Segment } from './colouredLine.ts';
import { NoticeView } from './NoticeView.ts';

/** A link at the end of a line in the chat. */
export interface Link {
  words: string;
  /** A skip id of `addWay`. It outlasts a restart, which `open` doesn't. */
  jumpType: number;
  open?: () => void;
}

export function postSystemLine(segments: readonly Segment[], link?: Link): void {
  const text = colouredLine(link ? [...segments, ' ', { link: link.words }] : segments, 'chat');
  getInstance('ChatService').recvScoketMsg({ text, fun: link?.open, jumpType: link?.jumpType }, channel.system);
}

/** Tells news at the top of the screen and in the chat: `announce([{ player: name }, T.TOOK, { place: city }])`. */
export function announce(segments: readonly Segment[], link?: Link): void {
  NoticeView.refresh(colouredLine(segments, 'bar'));
  postSystemLine(segments, link);
}

export interface Prize {
  name: string;
  quality: number;
  /** The amount; left out for heroes and the like. */
  num?: number;
}

/** Congratulates a player on what he has won at a place. Without prizes nothing is said. */
export function announceWin(winner: string, place: string, prizes: readonly Prize[], link?: Link): void {
  if (!prizes.length) return;
  const named = prizes.flatMap(({ name, quality, num }) => ['、', { name: num ? `${name}*${num}` : name, quality }]);
  announce([T.NEWS_CHEER, { player: winner }, T.NEWS_AT, { place }, T.NEWS_WON, ...named.slice(1)], link);
}
