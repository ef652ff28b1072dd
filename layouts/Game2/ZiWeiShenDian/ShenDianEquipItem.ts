export { default } from '../HuangChengZb/HuangChengZbItem.ts';
