import { Id } from './records';

/** A message as the message box shows it. */
export class SmsLogModel {
  constructor(
    public ID: Id | null = null,
    public KullaniciID: Id | null = null,
    public Portal = '',
    public Tarih = '',
    public SmsIcerik = '',
    public SmsIcerikShowColumn = '',
    public BoldRow = false,
    public Hata: string | null = '',
    public GsmNo = '',
    public Hatalimi: number | null = null,
    public Silindi: number | null = null,
    public Okundu: number | null = null,
    public seciliMi = false,
    public SelectRowBorderPaint = false,
  ) {}
}
