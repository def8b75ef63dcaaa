/** Text as PDF readers take it: two bytes a character. */
const hexOf = (text: string) =>
  `<${Array.from({ length: text.length }, (_, index) => text.charCodeAt(index).toString(16).padStart(4, '0')).join('')}>`;

/** A document of one page, in the Song typeface that PDF readers bring along. */
export function pdfOf(title: string, lines: readonly string[]): Uint8Array {
  // The title stands at height 760 and each `T*` goes down 24, which leaves one blank line before
  // the text at 712. Lines are neither wrapped nor carried to a second page: the thirtieth stands
  // at 16, the next below the edge.
  const text = [
    `BT /F 18 Tf 24 TL 64 760 Td ${hexOf(title)} Tj T* /F 11 Tf`,
    ...lines.map((line) => `T* ${hexOf(line)} Tj`),
    'ET',
  ].join('\n');
  // An object's number is its index plus 1, and references such as `4 0 R` rely on this order.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /FontDescriptor 7 0 R /DW 1000 ' +
      '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 4 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 ' +
      '/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ];
  let file = '%PDF-1.4\n';
  // Offsets must be in bytes. String lengths serve because everything written is ASCII, Chinese
  // text being in hex. Each entry must be exactly 20 bytes, including the space before the line
  // break.
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  // Taken before the table is added, since `startxref` must point to its beginning.
  const end = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${end}\n%%EOF\n`;
  return new TextEncoder().encode(file);
}
