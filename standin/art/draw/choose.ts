/** From the path of a picture to its drawing: the first line that fits decides. */

import { building, buildingGlow, cityGround } from './city.ts';
import { BLOWS, heal, ring, shield } from './effect.ts';
import * as x from './extra.ts';
import { figure } from './figure.ts';
import { glyphPicture } from './glyphs.ts';
import { itemIcon, skillIcon } from './item.ts';
import * as l from './land.ts';
import { lookOf } from './look.ts';
import { MARKS } from './motifs.ts';
import { mount } from './mount.ts';
import { C, chance, numberOf, Pic } from './paint.ts';
import * as r from './portrait.ts';
import * as u from './ui.ts';

/** `quality` comes from the design tables when they name the picture; `word` from the table of lettering. */
export interface Wanted {
  path: string;
  width?: number;
  height?: number;
  quality?: number;
  word?: string /** Said by the layout when the name says nothing. */;
  /**
   * When this is set, the path is not tested at all: the first line with this kind draws. Several
   * lines can share a kind, and then the later ones cannot be reached this way; 'building' leads
   * to the line for MainCityNew, not to the one for towers and shrines.
   */
  kind?: string;
}
/**
 * What a line gets to draw from, worked out once for each picture in `drawingFor`.
 */
interface Asked {
  name: string;
  /**
   * Picks one of several variants. Lines reduce it by the length of their list, as in `a.k % 5`
   * for the currencies, so it has to be a whole number from 0 up.
   */
  k: number;
  w?: number | undefined;
  /**
   * May be missing, like `h`. Some lines pass that on, others put in a size of their own: a small
   * button falls back to 127 x 46, and a .jpg without a height counts as 1280 high, so it becomes
   * a panel ground and not a banner.
   */
  h?: number | undefined;
  q: number;
  word: string;
  /**
   * Kept beside `name` for lines that need the folders: a panel ground takes its tone from the
   * first folder, so the file name has no say in it.
   */
  path: string;
}
/**
 * The test sees the whole path with its extension, while `draw` mostly reads the bare name. That
 * is why a test ends in `_1\.` where the matching check inside `draw` ends in `_1$`.
 */
type Line = readonly [test: RegExp, kind: string, draw: (a: Asked) => string];

/**
 * The last run of digits in the text, or 0 if there is none: 'img_city12_3' gives 3, not 12.
 */
const last = (s: string): number => Number(/(\d+)(?!.*\d)/.exec(s)?.[1] ?? 0);
/**
 * The first colour found wins, so a name with both red and green in it gives red. Names without
 * any of these words give blue.
 */
const colour = (s: string): u.ButtonColour =>
  /yellow/i.test(s)
    ? 'yellow'
    : /red/i.test(s)
      ? 'red'
      : /green/i.test(s)
        ? 'green'
        : /gr[ea]y|hui|white/i.test(s)
          ? 'grey'
          : 'blue';
/**
 * Draws the figure in its own 600 x 800 space and lets the view box scale it to w x h, so 200 x
 * 267 keeps nearly the same proportions. The ids are removed from the figure's own text before
 * `end` builds the picture around it, so whatever `end` writes is left alone.
 */
const whole = (name: string, w: number, h: number): string => {
  const p = new Pic();
  return p.end(w, h, figure(lookOf(name), p).replace(/ id="\w+"/g, ''), '0 0 600 800');
};

/**
 * Order matters, since a path often fits several tests. Narrow lines must stand above wide ones:
 * 'btn_public_return' also contains 'btn' and would become a plain button if that line came first.
 * The lines for `.jpg` and `.sk` endings take whatever is left of those files, so a new line for
 * such a file has no effect below them.
 */
const LINES: readonly Line[] = [
  // one meaning, one picture
  [/img_redDot/, 'red dot', () => u.redDot()],
  [/Arena\/img_arena_23|wz_1\.|_win/, 'seal won', (a) => x.seal('胜', C.red2, a.w)],
  [/Arena\/img_arena_22|wz_2\./, 'seal lost', (a) => x.seal('败', '#68778a', a.w)],
  [/wz_22|_vs\./i, 'seal versus', (a) => x.seal('战', C.azure3, a.w)],
  [/img_arena_16/, 'arrow down', (a) => u.arrow(a.w, 90, C.red2)],
  [/img_arena_18/, 'arrow up', (a) => u.arrow(a.w, -90, C.jade2)],
  [/receiveed|onlineRewards1|sellout|DunJiaImg17/, 'stamp', () => u.stamp()],
  [/noUp_2|noUp\.|dmbl_light/, 'line-up place open', () => x.place(true)],
  [/noUp_1/, 'line-up place closed', () => x.place(false)],
  [/FightX([124])/, 'battle control', (a) => x.control(`x${last(a.name)}` as 'x1')],
  [/FightReturn|jumpBtn/, 'battle control', () => x.control('skip')],
  [/FightImg10\./, 'battle control', () => x.control('auto')],
  [/FightImg13/, 'battle control', () => x.control('manual')],
  [/FightImg32/, 'battle control', () => x.control('leave')],
  [/FightImg29/, 'battle control', () => x.control('state')],
  [/FightImg30/, 'battle control', () => x.control('rules')],
  [/fightMask|touying/, 'shadow', () => x.shadow()],
  [/mask_grey|ad_black|black_mask|img_public_mask|mask\d*\./i, 'cover', (a) => x.cover(a.w, a.h)],
  [
    /smallIcon|gaiLvIcon|currency/,
    'currency',
    (a) => u.currency((['ingot', 'copper', 'voucher', 'exp', 'soul'] as const)[a.k % 5]!, a.w),
  ],
  [
    /attIcon\/img_icon_(hp|atk|def|sp)/,
    'attribute',
    (a) => u.attribute(/(hp|atk|def|sp)$/.exec(a.name)![1] as 'hp', a.w),
  ],
  [/attIcon\//, 'attribute', (a) => u.attribute('atk', a.w)],
  [/img_rank_[123]\./, 'medal', (a) => u.medal(last(a.name) as 1)],
  [/img_rank_|rank\./, 'rank ribbon', () => u.rankRibbon()],
  [/\/fnt\/\d+_(.+)\./, 'digit', (a) => glyphPicture(a.name.replace(/^\d+_/, ''), a.k)],
  [/fnt\/(sb|my)\./, 'lettering', (a) => x.lettering(a.name === 'sb' ? '闪避' : '免疫', 90, 40, 'jade')],
  [/touzi\d/, 'die', (a) => x.die(last(a.name))],
  // grounds and scenery
  [/FightBg|fightMap|\/map\d+\.jpg/, 'battle ground', (a) => l.battleground(a.name)],
  [/HtmlRes\/(loadBg|logoImg_)/, 'prospect', (a) => l.prospect(a.name, a.w, a.h)],
  [/idlemap.*_1/, 'scrolling sky', (a) => l.banner(a.name, 720, 900)],
  [/idlemap/, 'scrolling hills', (a) => l.banner(a.name, 720, 400)],
  [/MainCityNew\/img_guang/, 'building light', () => buildingGlow()],
  [/equip_unlock/, 'lock open', (a) => u.lock(a.w, true)],
  [/suo\.|[Ll]ock/, 'lock', (a) => u.lock(a.w)],
  [/MainCityNew\/img(_grey)?_city\d/, 'building', (a) => building(last(a.name), /grey/.test(a.name))],
  [/MainCity.*(bg|Bg)/, 'city ground', () => cityGround()],
  [
    /(defense_city|secretCity|HuangChengZbs\/city|shrineImg|towerImg\d*\.|Ad_door)/,
    'building',
    (a) => building(1 + (a.k % 8)),
  ],
  [
    /(Hero|lihui|Skin|Fashion|Recruit|dengxian).*\.jpg|lihui/i,
    'hero ground',
    (a) => (/lihui/.test(a.name) ? whole(a.name, 600, 800) : l.heroGround(a.name)),
  ],
  [
    /\.jpg$/,
    'panel ground',
    (a) =>
      (a.h ?? 1280) < 600
        ? l.banner(a.name, a.w, a.h)
        : l.panelGround(Math.floor(chance(a.path.split('/')[0]!, 'tone') * 5), a.w, a.h),
  ],
  // heroes
  [/HeroHead.*circle/i, 'round head', (a) => r.roundHead(a.name, a.w)],
  [/HeroHead|_head\d/i, 'hero head', (a) => r.heroHead(a.name)],
  [/HeroCard|TalismanCard|GuildDogz|lucky.*card/i, 'card', (a) => r.heroCard(a.name)],
  [/image\/HeroSkin/, 'skin card', (a) => r.heroCard(a.name, 164, 212)],
  [/halfimage|HeroBigImg/, 'half figure', (a) => r.halfFigure(a.name)],
  [/mount.*\.sk|\/mount\//, 'mount', (a) => mount(a.name)],
  [/HeroBigAction|BigAction/, 'large figure', (a) => whole(a.name, 600, 800)],
  [/skillbuff/, 'helping effect', (a) => [() => shield(), () => heal(), ring][a.k % 3]!(a.k)],
  [
    /activity\/.*\.json/,
    'activity icon',
    (a) => u.activity(a.k, { icon: MARKS[(a.k * 11) % MARKS.length]!, a: 'gold' }),
  ],
  [/(SkillEffect|Effect\/|TalismanEffect|_atk_|\.json$)/, 'effect', (a) => BLOWS[a.k % BLOWS.length]!(a.k)],
  [/NavigationBar\/.*\.sk/, 'moving sign', () => u.sign({ icon: 'crossed-swords', a: 'steel' })],
  [/\.sk$/, 'figure', (a) => whole(a.name, 200, 267)],
  [/frame\/|frameimage/, 'avatar frame', (a) => r.avatarFrame(a.k)],
  [/Emoji/i, 'chat face', (a) => r.emoji(a.k)],
  // items and skills
  [
    /PropIcon|TalismanIcon|recruit\d|libao|zhaohuan|appliance|qiu\d|soulRecruit|prop_default/,
    'item',
    (a) => itemIcon(a.name, a.q),
  ],
  [/[Ss]kill(Icon|_icon|\d)|DS_skill/, 'skill', (a) => skillIcon(a.name, a.w)],
  [
    /adBox|ad_box|ldltbox|taskImg[78]|CheckpointAward|[Bb]ox\d*\./,
    'chest',
    (a) => x.chest(/taskImg8|box1/i.test(a.name), 1 + (a.k % 5)),
  ],
  [
    /HeroStar|herostarts|big_star|small_star|img_star|shurastar|Totem46/,
    'star',
    (a) => u.star(!/_0$|starts0$/.test(a.name), a.w, last(a.name) > 2 ? 1 : 0),
  ],
  [/img_quality_00|head_bg|img_prop/, 'empty cell', () => u.emptySlot()],
  [/big_add|_add\b/, 'empty cell, plus', () => u.emptySlot('plus')],
  [/wenHao/, 'empty cell, question', () => u.emptySlot('question')],
  [
    /img_(race|class|classes)_|race\.png|Licon|heroSkill_type|heroUp_type|img_tips\d/,
    'race or class seal',
    (a) => u.raceSign(last(a.name), a.w),
  ],
  // navigation and controls
  [/NavTopbar/, 'top bar', (a) => u.topGround(a.w)],
  [/activityZhan|activityShou/, 'column toggle', (a) => u.toggle(/Shou/.test(a.name))],
  [/MainCityEvent\/img_[34]\./, 'attention mark', (a) => u.mark(last(a.name) === 3 ? '!' : '?')],
  [
    /_v_\d+_tab\d*_[01]\.|panelTab/,
    'panel tab',
    (a) => u.panelTab(/_1$/.test(a.name), { icon: MARKS[(a.k * 11) % MARKS.length]!, a: 'gold' }, a.word),
  ],
  [/subTab/, 'sub-tab', (a) => u.subTab(/_1$/.test(a.name))],
  [
    /MainCity\/(img_buttle|mian)/,
    'contest entrance',
    (a) => u.activity(a.name.length, { icon: 'crossed-swords', a: 'steel' }),
  ],
  [/tabBtn1|_tab\d*_1\.|btn_1\.|tabbg_yellow|Comxz/i, 'tab open', () => u.tab(true, 127, 46)],
  [/tabBtn2|_tab\d*_0\.|btn_0\.|Comwxz/i, 'tab closed', () => u.tab(false, 127, 46)],
  [/btn_public_return/, 'back', () => u.backButton()],
  [/btn_pubilc_sm|_sm/, 'small button', (a) => u.button(colour(a.name), a.w ?? 127, a.h ?? 46)],
  [/btn|Btn/, 'button', (a) => u.button(colour(a.name), a.w, a.h)],
  [/EquipImg9|adAnImg7|gou\b|img_select_icon/, 'tick', (a) => u.tick(a.w)],
  [/EquipImg[78]/, 'check box', () => u.checkBox(false)],
  [/adAnImg6/, 'cross', () => x.seal('误', C.red3, 60)],
  [/[Ss]elec?t?\d*\.|[Ss]elcet|SelecImg|PublicSelect/, 'selection', (a) => u.selection(a.w, a.h)],
  [/arrow/i, 'arrow', (a) => u.arrow(a.w)],
  [/bar(Bg|_bg)|Hp_DB/i, 'bar ground', (a) => u.barGround(a.w, a.h)],
  [
    /bar|Boss_(red|white)/i,
    'bar fill',
    (a) => u.barFill(a.w, a.h, /red|3$/.test(a.name) ? C.red2 : /white|2$/.test(a.name) ? C.gold1 : C.jade2),
  ],
  [/tipBg/, 'toast', () => u.toast()],
  [/blue_bottom/, 'dark plate', () => u.darkPlate(60, 40, 0.78, 9)],
  [/bubble|MainCityEvent\/img_6/, 'bubble', () => u.bubble()],
  [/img_click_cost/, 'close strip', () => u.closeStrip()],
  [
    /activity\/|activityswitching|Activity.*_v_/,
    'activity icon',
    (a) => u.activity(a.k, { icon: MARKS[(a.k * 11) % MARKS.length]!, a: 'gold' }),
  ],
  // frames
  [/small_panel_bg|panel_bg|GongXiBg/, 'pop-up frame', () => u.popup()],
  [/GongXiTitle|title_bg|public_040/, 'title ribbon', () => u.ribbon()],
  [/listBg|trammelsBg|race_attBg|mail_\d/, 'row ground', () => u.row()],
  [/name_bottom|MainCityEvent\/img_1/, 'name plate', () => u.namePlate()],
  [/_bottom|blue_bottom|FightImg20|_db\d*\.|DB\./i, 'dark plate', (a) => u.darkPlate(a.w, a.h)],
  [
    /[Tt]itle|_name|Word|logoImg|diff_|Quality\d|b_quality|_tit\d|PublicSource\d/,
    'lettering',
    (a) => x.lettering(a.word, a.w, a.h),
  ],
  [/[Bb]g\d*\.|BG\.|Bg$/, 'inset ground', () => u.inset()],
];

/**
 * Returns the drawing together with the kind of the line that made it. For
 * 'MainCityNew/img_grey_city3.png' the name is 'img_grey_city3', the kind is 'building', and the
 * line draws building 3 in its grey form.
 */
export function drawingFor(wanted: Wanted): { kind: string; svg: string } {
  // Cuts everything up to the last slash, then one extension: 'a/b.c.png' becomes 'b.c'.
  const path = wanted.path,
    name = path.replace(/^.*\//, '').replace(/\.\w+$/, '');
  // A quality from the caller wins, even 0. Otherwise the name decides: a chance of 0.5 gives 1 +
  // floor(2.5) = 3, and values from 0 to just under 1 cover the range 1 to 5.
  const a: Asked = {
    name,
    path,
    k: numberOf(name),
    w: wanted.width,
    h: wanted.height,
    q: wanted.quality ?? 1 + Math.floor(chance(name, 'quality') * 5),
    word: wanted.word ?? '',
  };
  // The tests are shared by all calls and carry no `g` flag. With one, `test` would remember where
  // it stopped, and the result would depend on the pictures asked for before.
  for (const [test, kind, draw] of LINES)
    if (wanted.kind ? kind === wanted.kind : test.test(path)) return { kind, svg: draw(a) };
  // Reached when no test fits, and also when a kind was given that no line has, so a misspelt kind
  // ends here without an error.
  return { kind: 'thing', svg: x.thing(path, a.w, a.h) };
}
