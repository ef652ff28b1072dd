import { question } from '../../shared/question.ts';

export default question({ names: { title: 'x_title', words: 'x_content', yes: 'x_okBtn', no: 'x_noBtn' } });
