/** What the whole server is told when somebody makes or raises a divine weapon. */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { Contents } from '../../ui/Contents.ts';
import { channel } from '../pending/ChatService.ts';
import { NoticeView } from '../pending/NoticeView.ts';
import { classStepOf, type EquipRow } from './tables.ts';

const FORGED_LINK = 1003;
const palettes = {
  bar: { words: 'fff0cb', player: '98ff6a', link: '00ff00', nameColumn: 1 },
  chat: { words: '414f64', player: '009b04', link: '009b04', nameColumn: 0 },
};
type Palette = typeof palettes.bar;

const weaponIn = ({ nameColumn }: Palette, { name, quality }: EquipRow): string =>
  `${Contents.nameColour(quality, nameColumn).slice(1)}:${name}`;

/** `text` is "player:equipId". */
export function announceForged(text: string): void {
  const [player, equipId = 0] = text.split(':');
  const weapon = Table.get('equipConfig', equipId);
  if (!weapon) return;
  const line = (colours: Palette): string =>
    [
      `${colours.words}:${T.NOTICE_LAB1}`,
      `${colours.player}:${player}`,
      `${colours.words}:${T.DAZAOCHUSHENBING}`,
      weaponIn(colours, weapon),
      `${colours.words}:${T.ZHANLIDAFUSHANGZHANG}`,
      `${colours.link}:${T.DIANQJIIANWANG}::href=1`,
    ].join('#');
  const service = getInstance('EquipService');
  const link = { thisObj: service, fun: service.addPanel, jumpType: FORGED_LINK };
  NoticeView.refresh(line(palettes.bar));
  getInstance('ChatService').recvScoketMsg({ text: line(palettes.chat), ...link }, channel.system);
}

/** `text` is "player:equipId:class"; the class that is shown is the design table's. */
export function announceRaised(text: string): void {
  const [player, equipId = 0, classLv] = text.split(':');
  const weapon = Table.get('equipConfig', equipId);
  const step = weapon && classStepOf(weapon.id);
  if (!weapon || !step || classLv === undefined) return;
  const line = (colours: Palette): string =>
    [
      `${colours.player}:${player}`,
      `${colours.words}:${T.CHENGGONGJIANG}`,
      weaponIn(colours, weapon),
      `${colours.words}:${T.SHENGJIZHI}`,
      `${colours.words}:${step.lv}${T.XIANSHAPANGREN}`,
    ].join('#');
  NoticeView.refresh(line(palettes.bar));
  getInstance('ChatService').recvScoketMsg({ text: line(palettes.chat) }, channel.system);
}
