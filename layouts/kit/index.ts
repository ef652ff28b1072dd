export { column, grid, numbered, row, space, times } from './arrange.ts';
export * from './boxes.ts';
export * from './controls.ts';
export { awaited, type Cell, group, type Part, type Place, part, placed, type Sample, type Spot } from './part.ts';
export * from './pictures.ts';
export { type Names, piece } from './piece.ts';
export { cell, flatCell, type Scene, view } from './scenes.ts';
export { keptLabel, label, plateName, richText, spaced, type TextOptions, text } from './text.ts';
export * from './windows.ts';
