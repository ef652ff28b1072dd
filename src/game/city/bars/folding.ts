/** Whether the icons of the activities are folded out. Kept here, so that it outlasts the bars. */
export const folding = { isShowActy: true };
