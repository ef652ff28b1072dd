/** What the whole server is told when somebody makes or raises a divine weapon. */
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { announce } from '../social/notice/announce.ts';
import { classStepOf } from './tables.ts';

/** The kind of the chat's link that leads to the forge. */
export const FORGED_LINK = 1003;

/** `text` is "player:equipId". */
export function announceForged(text: string): void {
  const [player = '', equipId = 0] = text.split(':');
  const weapon = Table.get('equipConfig', equipId);
  if (!weapon) return;
  const link = { words: T.DIANQJIIANWANG, jumpType: FORGED_LINK };
  announce([T.NOTICE_LAB1, { player }, T.DAZAOCHUSHENBING, weapon, T.ZHANLIDAFUSHANGZHANG], link);
}

/** `text` is "player:equipId:class"; the class that is shown is the design table's. */
export function announceRaised(text: string): void {
  const [player = '', equipId = 0, classLv] = text.split(':');
  const weapon = Table.get('equipConfig', equipId);
  const step = weapon && classStepOf(weapon.id);
  if (!weapon || !step || classLv === undefined) return;
  announce([{ player }, T.CHENGGONGJIANG, weapon, `${T.SHENGJIZHI}${step.lv}${T.XIANSHAPANGREN}`]);
}
