export { TaskDataMsg } from '../task/conditions.ts';
