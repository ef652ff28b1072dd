import { button, fullPanel, inset, scroll } from '../../kit/index.ts';
import { LEAD_WINDOW, rulesButton } from '../../shared/leadScreen.ts';

export default fullPanel(
  {
    title: '心法',
    window: LEAD_WINDOW,
    foot: [
      rulesButton('x_tips', {}),
      button('x_attributeBtn', 'blue', '属性加成'),
      button('x_gradeBtn', 'yellow', '圆满加成', { dot: 'x_red' }),
    ],
  },
  [inset(scroll('x_panel', []), { pad: 12 })],
);
