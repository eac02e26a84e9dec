/**
 * Un número que la línea puede separar de lo que lo completa: de otras tres cifras, del «%», de su unidad o del otro
 * extremo de «15–25». Solo lo usan las pruebas de los textos, que ponen U+FFFC en cada hueco.
 */
export const CIFRA_SUELTA =
  /[\d\uFFFC] (?=%|\d{3}(?!\d)|(m|km|ft|s|min|pts?|MB|Mo)(?![\p{Script=Latin}\d]))|\d[–〜](?=\d)/u
