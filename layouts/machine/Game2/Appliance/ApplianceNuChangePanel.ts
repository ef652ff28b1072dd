import { flatList, group, popup } from '../../../kit/index.ts';

/** The parts that fit a position. Above them the player goes on to another one. */
export default popup({ title: '选择部件', w: 704 }, [
  group(
    [
      flatList('x_places', {
        cell: 'Game2/Appliance/ApplianceNuWearItem',
        rows: 1,
        x: -20,
        y: 0,
        w: 672,
        h: 112,
        outside: 'six positions take the whole width',
      }),
    ],
    {
      w: 632,
      h: 112,
    },
  ),
  group(
    [
      flatList('x_list', {
        cell: 'Game2/Appliance/ApplianceBootItem',
        gap: 4,
        empty: '没有品质达标的闲置部件，可通过研究或合成获得',
        x: -2,
        y: 0,
        w: 636,
        h: 476,
        outside: 'its rows are as wide as in a panel',
      }),
    ],
    { w: 632, h: 476 },
  ),
]);
