/** Pictures and sounds for whatever path the client asks for. */
export type { PictureHint } from './choose.ts';
export type { Room } from './draw/rooms.ts';
export type { PlaceInView } from './draw/views.ts';
export type { Kind } from './kinds.ts';
export { drawPicture, type Picture } from './pictures.ts';
export { makeSound, type Sound } from './sounds.ts';
