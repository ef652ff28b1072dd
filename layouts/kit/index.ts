export { column, grid, numbered, row, space, times } from './arrange.ts';
export * from './boxes.ts';
export * from './controls.ts';
export { type Cell, group, type Part, part, placed, type Sample, type Spot } from './part.ts';
export * from './pictures.ts';
export { cell, flatCell, view } from './scenes.ts';
export { keptLabel, label, richText, spaced, type TextOptions, text } from './text.ts';
export * from './windows.ts';
