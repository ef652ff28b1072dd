/*
 * Shows the members' total bonus in two columns above a list of what the realms grant.
 */
import { group, inset, label, list, popup, row } from '../../kit/index.ts';

/**
 * The label x_wu lies over the total list and starts hidden; it reads "none", for a total without
 * entries. The first head below is 170 wide, so it stands over the realm names, which end at 158
 * in their cells.
 */
export default popup({ title: '神兽加成', w: 704, h: 900 }, [
  label('x_totalLab0', '全体成员总加成', { style: 'heading', align: 'center' }),
  inset(
    group(
      [
        list('x_totalList', {
          cell: 'GuildDogz/GuildDogzJCTList',
          columns: 2,
          gap: 40,
          gapY: 12,
          left: 0,
          right: 0,
          top: 0,
          bottom: 0,
        }),
        label('x_wu', '无', { style: 'minor', align: 'center', centerY: 0, left: 0, right: 0, hidden: true }),
      ],
      { h: 180 },
    ),
    { h: 220 },
  ),
  row([
    label('x_lab0', '神兽境界', { style: 'heading', align: 'center', w: 170 }),
    label('x_lab1', '加成内容', { style: 'heading', align: 'center' }),
  ]),
  inset(list('x_list', { cell: 'GuildDogz/GuildDogzJiaChiList' }), { pad: 7 }),
]);
