import { box, label, popup, richText, scroll } from '../../../kit/index.ts';
import { nightGround } from '../../../shared/heroStage.ts';

/** Lines that are scrolled: who has drawn what, or the talents of a totem. */
export default popup({ title: { as: 'x_title', text: '召唤记录' }, w: 560 }, [
  box(
    '',
    [
      ...nightGround({ x: 0, y: 0, w: 488, h: 440 }),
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
            w: 452,
          }),
        ],
        { x: 18, y: 12, w: 452, h: 416 },
      ),
      label('x_empty', '暂无召唤记录', { tone: 'minor', align: 'center', x: 0, y: 208, w: 488, hidden: true }),
    ],
    { w: 488, h: 440, ground: 'azure' },
  ),
]);
