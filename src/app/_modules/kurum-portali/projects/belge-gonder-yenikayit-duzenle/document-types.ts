export type FileKind = 'tif' | 'pdf';

/** The types of project documents, each with the kind of file that it takes. */
export const ProjeBelgeTipi: readonly { val: number; name: string; type: FileKind }[] = [
  { val: 75, name: 'Yönetim Planı', type: 'tif' },
  { val: 104, name: 'Mimari Proje(Genel İnşaat Proje)', type: 'tif' },
  { val: 105, name: 'Vaziyet Planı / Bağımsız Bölüm Planı', type: 'tif' },
  { val: 115, name: 'Yapı Kullanma İzin Belgesi / Yazısı', type: 'pdf' },
  { val: 117, name: 'Tadilat Projesi', type: 'tif' },
  { val: 130, name: 'Üst Yazı', type: 'pdf' },
  { val: 167, name: 'Teknik Rapor', type: 'pdf' },
  { val: 173, name: 'Yapı Ruhsatı', type: 'pdf' },
];

export const issuerTypes = [{ val: 3, name: 'Kamu Kuruluşu' }];

export const documentType = (belgeTip: number | null) =>
  ProjeBelgeTipi.find(({ val }) => val === belgeTip);

const mimeTypes = { pdf: 'application/pdf', tif: 'image/tiff' };

/** The MIME type of a kind of file, or those of both kinds. */
export const getAllowedMimeTypes = (kind?: FileKind): string[] =>
  kind ? [mimeTypes[kind]] : Object.values(mimeTypes);

const endings = { tif: /\.(tiff|TIFF|tif|TIF)$/, pdf: /\.(pdf|PDF)$/ };

/** No name fits until a document type has been chosen. */
export function nameFits({ name }: File, belgeTip: number | null): boolean {
  const kind = documentType(belgeTip)?.type;
  return !!kind && endings[kind].test(name);
}

export function mimeTypeFits({ type }: File, belgeTip: number | null): boolean {
  const kind = documentType(belgeTip)?.type;
  return !!kind && type.includes(kind);
}
