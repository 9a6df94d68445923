import { page } from '../page.ts';

/**
 * Copies a text through a hidden field: the page's newer way asks for rights that web views refuse.
 * The player's own selection stays as it was.
 */
export async function copyText(text: string): Promise<void> {
  const { document } = page;
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  Object.assign(field.style, { position: 'absolute', left: '-9999px', fontSize: '12pt' });
  const selection = page.getSelection();
  const selected = selection?.rangeCount ? selection.getRangeAt(0) : undefined;
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, text.length);
  const copied = copySelected();
  field.remove();
  if (selection && selected) {
    selection.removeAllRanges();
    selection.addRange(selected);
  }
  if (!copied) throw undefined;
}

function copySelected(): boolean {
  try {
    return page.document.execCommand('copy');
  } catch {
    return false;
  }
}
