import { question } from '../../shared/question.ts';

export default question({ names: { title: 'x_lab0', words: 'x_lab1', yes: 'x_okBtn', no: 'x_qxBtn' } });
