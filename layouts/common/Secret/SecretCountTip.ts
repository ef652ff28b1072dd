import { question } from '../../shared/question.ts';

export default question({
  names: { title: 'x_title', room: 'x_htmlBox', words: 'x_text', yes: 'x_okBtn', no: 'x_noBtn' },
});
