import {
  awaited,
  awardStrip,
  box,
  button,
  darkPlate,
  figure,
  group,
  hbox,
  inset,
  label,
  namePlate,
  on,
  type Part,
  panelGround,
  piece,
  plateName,
  row,
  type Scene,
  sheet,
  view,
} from '../../../kit/index.ts';
import { buyButton, roundSign } from '../../../shared/arenaScreen.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';

const value = (caption: string, as: string, sample: string): Part =>
  hbox('', [label('', caption, 'caption'), awaited(label(as, sample, 'heading'))], { gap: 6 });

const standing = on(darkPlate({ x: 12, y: 112, w: 696, h: 76 }), [
  hbox('', [value('我的排名:', 'x_rank', '未上榜'), value('战力:', 'x_power', '12亿8650万')], {
    x: 16,
    y: 10,
    gap: 36,
  }),
  hbox('', [awaited(label('x_stage', '距报名截止:', 'caption')), awaited(label('x_time', '6天23小时', 'good'))], {
    x: 16,
    y: 42,
    gap: 6,
  }),
]);

const PLATE = { w: 224, h: 112 } as const;
const FEET = 190;
/** A player on the top of a pillar, with his rank and his power. */
function foe(n: number, x: number, y: number): Part {
  const node = piece<'box' | 'figure' | 'area' | 'name' | 'rank' | 'power' | 'note' | 'fight'>(`foe${n}`);
  const words = on(darkPlate({ x: 0, y: FEET + 14, ...PLATE, touch: true }), [
    on(namePlate({ x: 4, y: -16, w: 216, h: 38, outside: 'it hangs over the edge' }), [
      node('name', (as) => plateName(as, 'S12.云海听风孤客', { size: 18, top: 9 })),
    ]),
    hbox(
      '',
      [
        node('rank', (as) => label(as, '第12名', { style: 'strong', tone: 'title' })),
        node('power', (as) => label(as, '9亿9999万', 'strong')),
      ],
      { centerX: 0, y: 30, gap: 10 },
    ),
    node('note', (as) => label(as, '保护 00:59:59', { style: 'good', align: 'center', y: 70, hidden: true })),
    node('fight', (as) => button(as, 'yellow', '挑战', { small: true, centerX: 0, y: 56 })),
  ]);
  return node('box', (as) =>
    box(
      as,
      [
        node('figure', (it) => figure(it, { x: PLATE.w / 2, y: FEET, scale: 0.8 })),
        node('area', (it) => box(it, [], { x: 32, y: 0, w: 160, h: FEET, touch: true })),
        words,
      ],
      { x, y, w: PLATE.w, h: FEET + 14 + PLATE.h, ground: 'scenery' },
    ),
  );
}

const SHEET = { x: 8, bottom: 202, w: 704, h: 250, ground: 'silk' } as const;
const ground = sheet({ left: 0, right: 0, top: 0, bottom: 0 });

/** Shown to a player who doesn't fight in this round, or hasn't begun to. */
const signUp = box(
  'x_signUpBox',
  [
    ground,
    inset(label('x_intro', '1. 周一报名\n2. 战胜对手\n3. 带伤再战\n4. 结算奖励', { lines: 4 }), {
      x: 28,
      y: 30,
      w: 648,
      pad: 12,
    }),
    hbox('', [value('已报名人数:', 'x_applyNum', '1286')], { x: 44, y: 182 }),
    button('x_signUpBtn', 'yellow', '报名', { w: 220, right: 36, y: 168 }),
  ],
  SHEET,
);

const fights = box(
  'x_fightBox',
  [
    ground,
    hbox('', [value('挑战次数:', 'x_count', '6/6'), buyButton({})], { x: 40, y: 42, gap: 12 }),
    label('x_next', '01:59:59 后恢复一次', { style: 'good', x: 272, y: 46 }),
    button('x_upBtn', 'blue', '换一批', { right: 36, y: 34 }),
    inset(
      group([
        value('当前连胜:', 'x_streak', '12'),
        label('x_streakNote', '再胜 2 场，可得连胜奖励', { style: 'minor', y: 40 }),
        awardStrip('x_streakAward', { size: 88, right: 0, y: 0, w: 300, pack: 'end' }),
      ]),
      { x: 28, y: 104, w: 648, h: 114, pad: 14 },
    ),
  ],
  { ...SHEET, hidden: true },
);

/** The peak arena. On pillars above the clouds stand opponents to challenge, or the best players of the last round. */
export default {
  ...view(
    [
      panelGround('Droiyan/peakGround.jpg'),
      standing,
      rulesButton('x_tipBtn', { right: 28, y: 126 }),
      foe(1, 130, 192),
      foe(2, 366, 192),
      foe(3, 12, 500),
      foe(4, 248, 500),
      foe(5, 484, 500),
      label('x_noFoes', '暂无对手，请换一批', {
        style: 'heading',
        ground: 'scenery',
        align: 'center',
        y: 470,
        hidden: true,
      }),
      signUp,
      fights,
      row(
        [
          roundSign('x_shopBtn', '商店', 'two-coins:gold'),
          roundSign('x_rankBtn', '排行', 'podium:gold'),
          roundSign('x_warBtn', '战报', 'tied-scroll:paper', { dot: 'x_warRed' }),
          roundSign('x_fsBtn', '防守', 'checked-shield:blue'),
        ],
        { right: 30, bottom: 114, gap: 28 },
      ),
    ],
    { ground: 'azure' },
  ),
  shown: 'panel',
} satisfies Scene;
