import { darkPlate, hbox, label, on, view } from '../../../kit/index.ts';
import { fightExit } from '../../../shared/fightExit.ts';

const small = { size: 18, bold: true } as const;

/** Over the battle of a run: the wave, and the way out. */
export default view([
  on(darkPlate({ centerX: 0, top: 168, w: 260, h: 34 }), [
    hbox('', [label('x_wave', '第128波', { ...small, tone: 'title' }), label('x_best', '最高128波', small)], {
      centerX: 0,
      centerY: 0,
      gap: 16,
    }),
  ]),
  fightExit(),
]);
