import { question } from '../../shared/question.ts';

export default question({
  tick: true,
  names: {
    title: 'x_lab0',
    words: 'x_lab1',
    yes: 'x_okBtn',
    no: 'x_qxBtn',
    tickBox: 'x_gouBg',
    tick: 'x_gou',
    tickWords: 'x_txLab',
  },
});
