import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { channel } from '../../pending/ChatService.ts';
import { NoticeView } from '../../pending/NoticeView.ts';

/** The kind of the chat's link that leads to an activity. */
const ACTIVITY_LINK = 1001;
const palettes = {
  chat: { words: '414f64', player: '009b04', place: 'a17d00', link: '009b04', nameColumn: 0 },
  bar: { words: 'fff0cb', player: '98ff6a', place: 'fff000', link: '00ff00', nameColumn: 1 },
};

/** A coloured text: pieces of "colour:words", joined by "#". */
function winNotice(winner: string, award: string, colours = palettes.bar): string {
  const { name, num, quality } = new PropParsingTools(award);
  return [
    `${colours.words}:${T.NOTICE_LAB1}`,
    // The two separators in a name would let a player write pieces of his own.
    `${colours.player}:${winner.replace(/[#:]/g, ' ')}`,
    `${colours.words}:${T.ZAI}`,
    `${colours.place}:${T.ACTIV_TREASURE}`,
    `${colours.words}:${T.HUODE}`,
    `${Contents.nameColour(quality, colours.nameColumn).slice(1)}:${name}*${num}:&nbsp;&nbsp;`,
    `${colours.link}:${T.WOYEYAO}::href=1`,
  ].join('#');
}

/** Tells of a big win at the top of the screen, and in the chat with a link to the lottery. */
export function announceWin(winner: string, award: string, activityId: number): void {
  const fun = () => getInstance('ActivityControl').openByAcitvityId(activityId);
  const line = { text: winNotice(winner, award, palettes.chat), fun, jumpType: ACTIVITY_LINK };
  NoticeView.refresh(winNotice(winner, award));
  getInstance('ChatService').recvScoketMsg(line, channel.system);
}
