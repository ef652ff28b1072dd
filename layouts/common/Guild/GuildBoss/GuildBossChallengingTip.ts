import { question } from '../../../shared/question.ts';

export default question({ names: { title: 'x_title', words: 'x_lab', yes: 'x_yes', no: 'x_no' } });
