export { default } from '../../../imperialcity/Game2/HuangChengZb/HuangChengZbItem.ts';
