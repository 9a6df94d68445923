/** White letters with a round outline. */
export function outlined(text: string): string {
  const letters = (part: string) => `<text class="${part}" y=".88em">${text}</text>`;
  return `<svg class="outlined" role="img" aria-label="${text}" style="width:${text.length}em">
    ${letters('outline')}${letters('face')}
  </svg>`;
}

/** The blocks that `look.css` knows. */
type Block = 'red' | 'yellow' | 'green' | 'blue' | 'pink';

/** A title of toy blocks, one character on each. */
export function blocks(text: string, colours: Block[]): string {
  const block = (letter: string, at: number) =>
    `<span class="block ${colours[at]}">${outlined(letter)}</span>`;
  return `<h1 class="blocks" aria-label="${text}">${[...text].map(block).join('')}</h1>`;
}
