import type { Part } from './part.ts';

/** The fields that a scene wants for the nodes of a piece, where its own code or the tutorial needs them. */
export type Names<Role extends string> = { readonly [Key in Role]?: string };

/**
 * Makes the parts of a piece that many scenes share. A view finds them together in one field (`this.claim.title`) and
 * hands that to the piece's helper, so the scene is free to name them or not.
 */
export const piece =
  <Role extends string>(field: string, names: Names<Role> = {}) =>
  (role: Role, make: (as: string) => Part): Part => ({ ...make(names[role] ?? ''), role: `${field}.${role}` });
