import type { HostInstance } from 'react-native';

/** A browser has no photos: the picture is a download. */
export async function saveViewAsPhoto(view: HostInstance): Promise<boolean> {
  if (!(view instanceof HTMLElement)) throw new Error('No picture');
  const { default: html2canvas } = await import('html2canvas-pro');
  const canvas = await html2canvas(view, { logging: false });
  const link = document.createElement('a');
  link.href = canvas.toDataURL('image/jpeg', 0.8);
  link.download = 'photo.jpg';
  link.click();
  return true;
}
