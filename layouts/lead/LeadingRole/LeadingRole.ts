/*
 * A full panel with an empty scroll area over a painted landscape, and the buttons for rules and
 * bonuses at the foot. Code fills the scroll area.
 */
import { button, fullPanel, group, inset, picture, scroll } from '../../kit/index.ts';
import { LEAD_WINDOW, rulesButton } from '../../shared/leadScreen.ts';

/**
 * Pins the picture and the scroll area to all four sides, since the group around them is given no
 * size of its own.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** On taller screens it shows more sky. */
const peaks = { kind: 'view', sign: 'signs', w: 640, h: 754, edges: '1,1,752,1', ...WHOLE } as const;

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
  [inset(group([picture('LeadingRole/peaks.jpg', peaks), scroll('x_panel', [], WHOLE)], { w: 0, h: 0 }), { pad: 12 })],
);
