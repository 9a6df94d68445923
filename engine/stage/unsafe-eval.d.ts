/** PixiJS without code that is made from texts. Importing it is all. */
declare module 'pixi.js/unsafe-eval' {}
