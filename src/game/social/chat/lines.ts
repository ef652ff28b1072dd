/** The lines of the chat, and what is computed from lists of them. */
import { dateOf } from '../../../core/calendar.ts';
import { checkAddZone } from '../../../core/numberFormats.ts';
import { getInstance } from '../../../core/registry.ts';
import { beginningOf } from '../../../engine/text/letters.ts';
import { channel, type SpokenChannel } from './channels.ts';
import { knownFields, readJson } from './json.ts';

/** All that a line takes over from its sender. */
const SPOKEN = {
  userId: 0,
  name: '',
  fashion: 0,
  sex: 0,
  serverId: 0,
  vip: 0,
  frameId: 0,
  text: '',
  isShare: 0,
  targetUserId: 0,
  time: 0,
  isXJMZZhuZhen: 0,
};
export type Spoken = typeof SPOKEN;
/** Somebody with whom the player talks in private. */
export type Partner = Pick<Spoken, 'userId' | 'name' | 'fashion' | 'sex' | 'frameId'>;

/** What a player has said. `time` is in ms; `isXJMZZhuZhen` other than 0 marks a call for help in the wave event. */
export interface ChatMsgModel extends Spoken {
  cmd: SpokenChannel;
  /** The bubble that the sender has chosen. Only the lines of some chats tell it. */
  bubble?: number;
  /** A coloured line that stands in place of the words. Only the game itself sets it, through `addChatInfo`. */
  sectWar?: string;
  /** What a tap on the link of `sectWar` does, or on a call for help. */
  fun?: () => void;
}

/** What a feature posts. A tap on the link calls `fun`, or else follows `jumpType` as a skip id. */
export interface SystemRecord {
  text: string;
  time?: number;
  fun?: (() => void) | undefined;
  jumpType?: number | undefined;
}
export interface ChatSystemModel extends SystemRecord {
  cmd: typeof channel.system;
  time: number;
}

export type ChatLine = ChatMsgModel | ChatSystemModel;
export const isOwn = (line: ChatLine): boolean =>
  line.cmd !== channel.system && line.userId === getInstance('UserDataModel').user_id;

export interface TimeMarker {
  time: number;
}

/** A sender's line breaks would reach out of bubbles, share cards and the ticker. */
export const inOneLine = (words: string): string => words.replace(/\s+/g, ' ');

/** The most characters that are taken over from a sender. What the chat itself sends is much shorter. */
export const MOST = { name: 30, words: 300 } as const;

export function spokenLine(cmd: SpokenChannel, record: object): ChatMsgModel {
  const spoken = knownFields(record, SPOKEN);
  const name = beginningOf(inOneLine(spoken.name), MOST.name);
  return { ...spoken, name, text: beginningOf(inOneLine(spoken.text), MOST.words), cmd };
}
export const systemLine = (record: SystemRecord): ChatSystemModel => ({ time: 0, ...record, cmd: channel.system });

/** The addressee of a line travels as 32 bits of a user id that has 64. */
const isSameUser = (one: number, other: number): boolean => (one | 0) === (other | 0);

export const isBetween = (line: ChatLine, one: number, other: number): boolean =>
  line.cmd === channel.private &&
  ((line.userId === one && isSameUser(line.targetUserId, other)) ||
    (line.userId === other && isSameUser(line.targetUserId, one)));

/** An emoji travels in place of the words. */
export const emojiText = (emojiId: number): string => JSON.stringify({ emojiId });
/** 0: the line is no emoji. */
export const emojiOf = ({ text }: Spoken): number => knownFields(readJson(text) ?? {}, { emojiId: 0 }).emojiId;

/** A thing that a player shows to the others. */
export interface ShareInfo {
  /** The word for the thing's kind. */
  indexName: string;
  propName: string;
  /** "id:type:1", for equipment and relics with their own id at the end. */
  propStr: string;
  /** A hero's "hp:atk:def:sp:power". Ours: the power; lines without it are read, too. */
  shuXing: string;
}
export const shareText = ({ indexName, propName, propStr, shuXing }: ShareInfo): string =>
  [indexName, propName, propStr, shuXing].map((it) => it.replaceAll('#', ' ')).join('#');
export function shareOf({ isShare, text }: Spoken): ShareInfo | undefined {
  const [indexName = '', propName = '', propStr = '', shuXing = ''] = text.split('#');
  return isShare && propStr ? { indexName, propName, propStr, shuXing } : undefined;
}

const LONG_PAUSE = 60_000;

/** A copy of the lines with a marker after each long pause. */
export function addTimeShow<Line extends { time: number; sectWar?: string }>(
  lines: readonly Line[],
): (Line | TimeMarker)[] {
  let last = 0;
  return lines.flatMap((line) => {
    const isMarked = last > 0 && !line.sectWar && line.time - last > LONG_PAUSE;
    last = line.time || last;
    return isMarked ? [{ time: line.time }, line] : [line];
  });
}

/** 04-05  06:07. */
export function addTimeShowLab(time: number): string {
  const date = dateOf(time);
  const [month, day, hour, minute] = [date.month, date.day, date.hour, date.minute].map((it) => checkAddZone(it));
  return `${month}-${day}  ${hour}:${minute}`;
}
