/** A team in a ranking, with its members. */
import { awaited, group, image, label, ownRowGround, type Part, piece, rowGround, times } from '../kit/index.ts';
import { memberCard } from './teamMember.ts';

/**
 * The member cards set this size: the third starts at 122 + 2 * 164 = 450 and ends at 610 of 636,
 * and their 160 from y 50 end at 210 of 222.
 */
export const TEAM_ROW = { w: 636, h: 222 } as const;

/** In a `TEAM_ROW`: `showTeamRow(this.team, this, team)`. The members are in the fields `member1` to `member3`. */
export function teamRow({ own = false } = {}): Part[] {
  // The cards below stay out of this piece. All three have the same roles, so each needs a field
  // of its own.
  const node = piece('team');
  const whole = { left: 0, right: 0, top: 0, bottom: 0 };
  // Medal, place, grade picture and grade name are all centred on x 62, for example 24 + 76 / 2.
  // Medal and place overlap, and the medal starts hidden.
  return [
    (own ? ownRowGround : rowGround)(whole),
    node('medal', (as) => image(as, 'PublicImage/img_rank_1.png', { x: 24, y: 26, w: 76, hidden: true })),
    node('place', (as) => label(as, own ? '未上榜' : '128', { style: 'name', align: 'center', x: 6, y: 52, w: 112 })),
    node('dan', (as) =>
      image(as, 'TeamArena/dan3.png', { kind: 'sign', sign: 'laurel-crown:gold', x: 32, y: 112, w: 60 }),
    ),
    node('danName', (as) => label(as, '黄金', { style: 'strong', align: 'center', x: 6, y: 182, w: 112 })),
    node('name', (as) => awaited(label(as, '凌云三侠', { style: 'heading', x: 130, y: 14 }))),
    node('points', (as) => awaited(label(as, '积分:12860', { style: 'strong', tone: 'quality4', right: 24, y: 16 }))),
    ...times(3, (i) =>
      group(memberCard({ field: `member${i + 1}`, w: 160 }), { x: 122 + 164 * i, y: 50, w: 160, h: 160 }),
    ),
  ];
}
