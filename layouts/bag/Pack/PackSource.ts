/*
 * Shows where an item can be had. The item stands at the top with a link to its details, and below
 * it two lists share one ground: activities first, then lasting places. The label x_emptyLab lies
 * over the same ground for the case that there is nothing to list.
 */
import { column, group, image, itemIcon, label, list, listGround, popup, richText, row } from '../../kit/index.ts';

/**
 * The heights of the lower group add up: 25 above, 220 for activities, a gap of 4, 332 for places
 * and 25 below make 606. Whoever changes one list must move the other and the ground as well.
 */
export default popup({ title: '获取途径', w: 704 }, [
  row(
    [
      itemIcon('x_propRT', { touch: true, sample: { item: 'image/PropIcon/props29.png' } }),
      column(
        [
          label('x_name', '九转还魂丹', { style: 'name', tone: 'quality4' }),
          richText('x_html', '拥有 12 个', { w: 400, h: 20 }),
        ],
        { gap: 12 },
      ),
    ],
    { gap: 20 },
  ),
  group(
    [
      label('x_detailLab', '查看详情', { tone: 'quality2', underline: true, right: 30, top: 0, touch: true }),
      image('x_detailImg', 'PublicImage/img_detail_arrow.png', { kind: 'arrow', right: 0, top: -4, w: 26 }),
    ],
    { right: 0, top: 74, w: 140, h: 28 },
  ),
  // As high as five places need it; code makes the window lower for fewer.
  group(
    [
      listGround({ as: 'x_ground' }),
      list('x_activityList', { cell: 'Pack/PackSouceActivityList', gap: 4, x: 25, y: 25, w: 582, h: 220 }),
      list('x_list', { cell: 'Pack/PackSouceList', gap: 4, x: 25, y: 249, w: 582, h: 332 }),
      label('x_emptyLab', '', { tone: 'minor', align: 'center', top: 46 }),
    ],
    { w: 632, h: 606 },
  ),
]);
