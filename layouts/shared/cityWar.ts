/** What both maps of the city war show over the land. */
import {
  darkPlate,
  group,
  iconButton,
  image,
  label,
  on,
  type Part,
  type PictureOptions,
  scroll,
  times,
} from '../kit/index.ts';
import { rulesButton } from './leadScreen.ts';

/** The land, as high as the screen; it scrolls to both sides. Code puts further parts into it. */
export const warMap = (path: string, ground: PictureOptions, parts: readonly Part[] = []): Part =>
  scroll('x_panel', [image('x_mapImg', path, { x: 0, y: 0, touch: true, ...ground }), ...parts], {
    x: 0,
    y: 0,
    w: 720,
    h: 1280,
    outside: 'code makes it as wide as the window',
  });

const POSTS = ['霸主', '太师', '国公'];

/** The holders of the three highest posts. */
const holders = on(darkPlate({ as: 'x_rankBox', x: 8, y: 112, w: 282, h: 128, touch: true }), [
  label('x_lab1', '天下霸业', { style: 'heading', tone: 'title', align: 'center', left: 0, right: 0, top: 10 }),
  ...times(3, (i) =>
    group(
      [
        label(`x_cLab${i + 1}`, POSTS[i]!, { size: 18, tone: 'caption', x: 14, y: 0 }),
        label(`x_playName${i + 1}`, 'S12.一剑霜寒十四州', { size: 18, bold: true, x: 62, y: 0, w: 212, h: 18 }),
      ],
      { x: 0, y: 42 + 27 * i, w: 282, h: 18 },
    ),
  ),
]);

const sign = (as: string, words: string, shown: string, place: number, dot?: string): Part =>
  iconButton(as, `Defense/${as}.png`, {
    kind: 'roundButton',
    sign: shown,
    words,
    x: 234 + 76 * place,
    y: 6,
    w: 68,
    ...(dot && { dot }),
  });

/** What the guild holds, how often the player can attack, and the way to all the rest. */
const commands = on(darkPlate({ left: 8, bottom: 206, w: 704, h: 90, touch: true }), [
  label('x_cityNum', '城池：128', { style: 'heading', x: 18, y: 16 }),
  label('x_lingNum', '军令：128', { style: 'heading', x: 18, y: 50 }),
  iconButton('x_addBtn', 'Defense/x_addBtn.png', { kind: 'plusSign', x: 184, y: 44, w: 34, area: [60, 60] }),
  sign('x_shopBtn', '商店', 'swap-bag:red', 0),
  sign('x_awardBtn', '奖励', 'present:red', 1, 'x_red1'),
  sign('x_feats', '排行', 'podium:gold', 2),
  sign('x_report', '战报', 'tied-scroll:paper', 3),
  sign('x_fight', '军情', 'crossed-swords:steel', 4),
  rulesButton('x_help', { x: 624, y: 18 }),
]);

export const warFrame: readonly Part[] = [holders, commands];
