/*
 * A popup with the total bonus of the team above a list of bonds. Its height is fixed at 940 and
 * the list is given none of its own.
 */
import { inset, label, list, popup, richText } from '../../kit/index.ts';

export default popup({ title: { as: 'x_lab1', text: '阵容羁绊' }, w: 704, h: 940 }, [
  inset(richText('x_allAtt', '全队加成：生命+10% 攻击+12% 防御+5% 速度+3%', { size: 22, h: 26 })),
  label('x_lab2', '羁绊一览', 'heading'),
  inset(list('x_attList', { cell: 'HeroDmbl/HeroRaceItem', gap: 4 }), { pad: 12 }),
  label('x_lab3', '上阵英雄（含助战）满足条件即可激活，每组只生效最高一档', { style: 'minor', align: 'center' }),
]);
