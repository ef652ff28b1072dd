import { popup } from '../../../kit/index.ts';
import { podium } from '../../../shared/podium.ts';

export default popup({ title: '巅峰三甲', w: 704 }, [podium({ likes: false, step: 210 })]);
