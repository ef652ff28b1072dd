/** What the screens of the championship have in common. */
import {
  awaited,
  box,
  button,
  darkPlate,
  group,
  hbox,
  headIcon,
  image,
  label,
  type Names,
  on,
  type Part,
  panelGround,
  picture,
  piece,
  type Spot,
} from '../kit/index.ts';

/**
 * Four tab words, kept in one place so that screens which use the constant agree on their wording
 * and order.
 */
export const CHAMPIONSHIP_WINDOW = ['争霸', '对战', '竞猜', '赛程'];

export const championshipGround = (): Part => panelGround('ZhengBa/cauldronGround.jpg');

/** The fields of the time box. */
export const STAGE_TIME = { box: 'x_paceBox', round: 'x_paceLab', phase: 'x_paceLab1', time: 'x_paceLab2' } as const;

/** Why there is nothing to see: `showClosed(this.closed)`. */
export function closedNotice(spot: Spot = {}): Part {
  // Only three of the five roles get names of their own here; `time` and `rule` leave theirs to
  // `piece`.
  const node = piece<'box' | 'words' | 'timeBox' | 'time' | 'rule'>('closed', {
    box: 'x_notOpenBox',
    words: 'x_notOpenTxLab',
    timeBox: 'x_timeBox',
  });
  const time = [
    label('', '开启倒计时：', { size: 24, tone: 'caption' }),
    node('time', (as) => awaited(label(as, '106:48:26', { size: 28, bold: true, tone: 'good' }))),
  ];
  // The words and the countdown take the same strip of the plate, at 24 and 22 from its top, so
  // the countdown starts hidden. Code that shows it has to hide the words, or the two overlap. The
  // rule stands lower, at 76, and goes with either.
  const parts = [
    on(darkPlate({ left: 0, right: 0, top: 0, h: 124 }), [
      node('words', (as) =>
        label(as, '参赛玩家不足，本届未开启', { size: 24, bold: true, tone: 'title', align: 'center', top: 24 }),
      ),
      node('timeBox', (as) => hbox(as, time, { centerX: 0, top: 22, hidden: true })),
      node('rule', (as) => label(as, '竞技场跨服排名前128名的玩家自动参赛', { align: 'center', top: 76 })),
    ]),
  ];
  // The notice starts hidden. `spot` comes last and so can override the size, the ground and even
  // `hidden`; the plate inside keeps its own height of 124, so another `h` would not stretch it.
  return node('box', (as) => box(as, parts, { w: 520, h: 124, ground: 'azure', hidden: true, ...spot }));
}

/**
 * Two sides times five parts make ten roles, such as `leftHead` or `rightBet`. Those in `Odds` and
 * `Bet` have a node only when `bets` is true.
 */
type Role = `${'left' | 'right'}${'Head' | 'Name' | 'Power' | 'Odds' | 'Bet'}`;

/** Two players on whom to bet, 560 wide: `showCandidates(this.candidates, …)`. */
export function candidates({ bets = false, names }: { bets?: boolean; names?: Names<Role> } = {}): Part {
  const node = piece<Role>('candidates', names);
  // One player's column, 248 wide, with `x` as its left edge. The head is 100 wide and starts at x
  // + 74, so its middle is x + 124, as is that of the labels.
  const side = (at: 'left' | 'right', x: number): Part[] => [
    node(`${at}Head`, (as) => headIcon(as, { x: x + 74, y: 0, w: 100 })),
    node(`${at}Name`, (as) =>
      awaited(label(as, 'S12.云海听风孤客', { style: 'heading', align: 'center', x, y: 112, w: 248 })),
    ),
    node(`${at}Power`, (as) =>
      awaited(label(as, '120级  战力:12亿8650万', { style: 'minor', align: 'center', x, y: 144, w: 248 })),
    ),
    ...(bets
      ? [
          node(`${at}Odds`, (as) =>
            awaited(
              label(as, '128人支持  赔率 12.8', {
                size: 18,
                tone: 'quality4',
                bold: true,
                align: 'center',
                x,
                y: 174,
                w: 248,
              }),
            ),
          ),
          node(`${at}Bet`, (as) => button(as, 'yellow', '支持', { x: x + 45, y: 208 })),
        ]
      : []),
  ];
  const versus = { kind: 'sign', sign: 'crossed-swords:steel', x: 252, y: 24, w: 56 } as const;
  // The right column starts at 312, which is 560 - 248. Without bets the last line starts at 144
  // and 168 is high enough; the odds at 174 and the button at 208 need 262.
  return group([...side('left', 0), picture('PublicSource/versus.png', versus), ...side('right', 312)], {
    w: 560,
    h: bets ? 262 : 168,
  });
}

/** What a bet brings or has taken. */
export const stake = (icon: string, amount: string, place: Spot = {}): Part =>
  hbox(
    '',
    [
      image(icon, 'image/smallIcon/smallIcon2_1.png', { w: 30 }),
      label(amount, '12亿8650万', { bold: true, tone: 'quality4' }),
    ],
    { gap: 4, ...place },
  );
