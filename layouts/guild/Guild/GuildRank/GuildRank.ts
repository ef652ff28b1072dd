/*
 * Builds a popup of fixed height from a picture with the podium on it, a row of headings, and the
 * list of ranks, which has a text for when it is empty.
 */
import { group, inset, label, list, picture, popup } from '../../../kit/index.ts';
import { podium } from '../../../shared/podium.ts';

/**
 * Spread first, so the second heading can replace the centred align with 'left'. The others are
 * centred within their widths: the first at 8 + 56 = 64, the third at 394 + 35 = 429.
 */
const head = { bold: true, tone: 'caption', align: 'center' } as const;

/** The strongest three on a podium, and all members below them. */
export default popup({ title: '公会排行', w: 704, h: 1040 }, [
  group(
    [
      picture('Guild/rankGround.jpg', { kind: 'view', sign: 'drums', x: -8, y: 0, w: 648, h: 340 }),
      podium({ size: 0.86, step: 212, likes: false, x: -14, y: 0 }),
    ],
    { w: 632, h: 340 },
  ),
  group(
    [
      label('x_placeLab', '排名', { ...head, left: 8, w: 112 }),
      label('x_infoLab', '成员信息', { ...head, align: 'left', left: 214, w: 120 }),
      label('x_dutyLab', '职位', { ...head, left: 394, w: 70 }),
      label('x_powerLab', '战力', { ...head, right: 12, w: 140 }),
    ],
    { w: 632, h: 20 },
  ),
  inset(list('x_list', { cell: 'Guild/GuildRank/GuildRankList', gap: 4, empty: '暂无排行' }), {
    pad: 6,
    left: -6,
    right: -6,
  }),
]);
