/** Whether the icons of the activities are folded out. It stays as the player left it. */
export const folding = { isShowActy: true };
