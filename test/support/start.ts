/** When tests and tours begin, whatever day it is: ten in the morning on a Wednesday. */
export const START = new Date(2025, 5, 11, 10).getTime();
