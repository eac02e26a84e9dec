/** Una pregunta de cada clase que se entiende al pegarla. */
export const EJEMPLO_TEXTO = `¿Cuál es la capital de Australia?
Sídney
* Canberra
Melbourne
Perth

¿Qué preferís para la excursión?
Playa
Montaña
Museo

¿En qué continente está Egipto?
= África

¿Qué os llevaríais a una isla desierta?`

export const EJEMPLO_CSV = `¿Cuál es el planeta más grande?;Marte;Júpiter;Venus;Saturno;2
¿Cuál de estos es un mamífero?;El pulpo;El delfín;El tiburón;;B
¿Qué repasamos mañana?;Fracciones;Geometría;Decimales;;`
