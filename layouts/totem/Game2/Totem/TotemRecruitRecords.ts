import { box, darkPlate, label, popup, richText, scroll } from '../../../kit/index.ts';

/** Lines that are scrolled: who has drawn what, or the talents of a totem. */
export default popup({ title: { as: 'x_title', text: '召唤记录' }, w: 640 }, [
  box(
    'x_plate',
    [
      darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
      scroll(
        'x_panel',
        [
          richText('x_html', '<font color="#8ee88f">凌霄客</font> 获得 <font color="#ffb75a">烛龙残片*10</font>', {
            size: 18,
            color: '#ffffff',
            wraps: true,
            leading: 12,
            x: 0,
            y: 5,
            w: 532,
          }),
        ],
        { x: 18, top: 12, bottom: 12, w: 532, h: 416 },
      ),
      label('x_empty', '暂无召唤记录', {
        tone: 'minor',
        ground: 'azure',
        align: 'center',
        x: 0,
        y: 208,
        w: 568,
        hidden: true,
      }),
    ],
    { w: 568, h: 440 },
  ),
]);
