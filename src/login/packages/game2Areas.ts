/** Every module of the second package. */
import.meta.glob(['../../game2/**/*.ts', '!**/*.test.ts', '!**/samples.ts'], { eager: true });
