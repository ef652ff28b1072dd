export { column, grid, row, times } from './arrange.ts';
export * from './colors.ts';
export * from './elements.ts';
export { at, corner, group, type Part, type Place, placed } from './part.ts';
export type { Sample } from './sample.ts';
export * from './scenes.ts';
